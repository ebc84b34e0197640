namespace Vortelin.Playtest;

/// <summary>An undamaged data folder in which every file and most records hold something, and what it should load as.</summary>
internal sealed record SoundFolder(FolderCopy Copy, KeyValuePair<string, string>[] RemoteValues, string[] Progress)
{
    public const string PendingPurchases = "pending-purchases.json";

    private const string UnfinishedPurchase = """
        [{ "productId": "com.tallowfern.brivel.piggy.lv1a", "transactionId": "practice-1", "purchaseDate": "2027-03-10T16:00:00Z" }]
        """;

    /// <summary>What a player would miss first, each from another record of the save.</summary>
    public static string[] ProgressOf(DataManager data) =>
        [
            $"{data.playerData.name} at level {data.playerData.level}",
            $"map {data.storyModeData.currentMap}",
            $"{data.petData.listPetDetail.Count} pets",
        ];

    public static SoundFolder Record()
    {
        using var session = new Session(new Arguments(), seed: 1);
        SampleSaves.Write(session, "late");
        session.StartGame().OpenMenu();
        UseEveryRecord(session);
        BackUp(session);

        var progress = ProgressOf(DataManager.Instance);
        var remoteValues = RemoteKeys
            .All.OrderBy(key => key.Name, StringComparer.Ordinal)
            .Select(key => KeyValuePair.Create(key.Name, RemoteValueOf(key)))
            .ToArray();
        session.QuitGame();
        File.WriteAllText(Path.Combine(session.Host.DataFolder, PendingPurchases), UnfinishedPurchase);
        return new(new FolderCopy(session), remoteValues, progress);
    }

    /// <summary>Records and storages are filled on first use.</summary>
    private static void UseEveryRecord(Session session)
    {
        StorageHelper.LoadData();
        foreach (var place in MenuPlace.Everyday)
        {
            session.Dismiss();
            place.Open(session);
            session.Wait(1.5f);
        }
        session.Dismiss();
    }

    private static void BackUp(Session session)
    {
        ApplicationManager.instance.LogIn(LoginType.GooglePlay, id => DataManager.Instance.playerData.socialId = id);
        session.WaitUntil(() => DataManager.Instance.playerData.socialId != "", "the sign-in");
        var isBackedUp = false;
        Scheduler.Run(ApplicationManager.instance.UploadToFirebaseStorage(() => isBackedUp = true));
        session.WaitUntil(() => isBackedUp, "the backup");
    }

    /// <summary>For an event that is off today, its value on the next day that it runs.</summary>
    private static string RemoteValueOf(RemoteKey key)
    {
        if (FirebaseInit.GetValueRemoteConfig(key) is { Length: > 0 } today)
            return today;
        var rota = LiveRota.Load();
        return Enumerable
                .Range(0, Session.LongestRotaDays)
                .Select(day => rota.GetValue(key.Name, Clock.LocalNow.AddDays(day)))
                .FirstOrDefault(value => !string.IsNullOrEmpty(value))
            ?? "";
    }
}
