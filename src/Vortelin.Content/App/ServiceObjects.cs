namespace Vortelin.Content;

/// <summary>The objects that the boot creates and that live for the whole run.</summary>
public static class ServiceObjects
{
    /// <summary>In the order of creation: each may use those before it.</summary>
    public static IReadOnlyList<ITemplate> All { get; } =
    [
        Plain<DateTimeHelper>(),
        Plain<FirebaseInit>(),
        Plain<GameInformation>(),
        Plain<AudioManager>(),
        Plain<SceneLoader>(),
        Plain<PressBackKeyController>(),
        Overlays.Loading,
        Overlays.Spinner,
        Overlays.InputBlocker,
        BasicPopups.Manager,
        RewardPopups.ResourceFly,
        TutorialOverlays.Dialogues,
        Plain<WebserviceHelper>(),
        Plain<StorageHelper>(),
        Plain<AdsMediation>(),
        Plain<IAPManager>(),
        new Template<ApplicationManager>(nameof(ApplicationManager), BuildApplicationRoot),
    ];

    private static Template<T> Plain<T>()
        where T : Component, new() => new(typeof(T).Name, node => node.Attach(new T()));

    private static ApplicationManager BuildApplicationRoot(Node node) =>
        node.Attach(
            new ApplicationManager
            {
                DefaultCharacterData = new CharacterData(),
                DefaultEnemyData = new EnemyData(),
                audoListSO = new DataAudioList(),
                promptForResourcePrefab = ResourcePrompt.Template,
            }
        );
}
