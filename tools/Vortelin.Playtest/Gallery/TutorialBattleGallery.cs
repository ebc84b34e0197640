/*
 * Takes moments of the opening story by time and moments of the tutorial battle by lesson.
 */
namespace Vortelin.Playtest;

/// <summary>The opening story and the lessons of the tutorial battle.</summary>
internal sealed class TutorialBattleGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            Story("calm", 2.8f),
            Story("raiders", 11),
            Story("theft", 15),
            Story("chase", 18.3f),
            Lesson("welcome", TutorialStep.Dialogue_1, 4),
            Lesson("egg", TutorialStep.LetPlayerCollectEgg, 0.8f),
            Lesson("skill", TutorialStep.LetPlayerPressButtonSkill, 1),
        ];

    private static GalleryPicture Story(string name, float moment) =>
        new(
            $"cutscene-{name}",
            session => session.WaitUntil(() => Scenes.CurrentName == SceneNames.Cutscene, "the story")
        )
        {
            // The time counts on from when the story's scene is current, so the moments are tied
            // to the story's pace and shift if its timing changes.
            SettleTime = moment,
        };

    /// <summary>
    /// The battle is played until the wanted step is the current one, so a step that is never
    /// reached gives no picture.
    /// </summary>
    private static GalleryPicture Lesson(string name, TutorialStep step, float settleTime) =>
        new(
            $"tutorial-battle-{name}",
            session => session.PlayTutorial(until: battle => battle.tutorialController.currentStep == step)
        )
        {
            SettleTime = settleTime,
        };
}
