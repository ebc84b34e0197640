/*
 * Adds to the menu a resident that holds the tutorial controller, its two dialogues and a focus
 * mask, and reports completed tutorials to the main menu.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The guided tutorials' object in the menu scene.</summary>
public sealed class MenuTutorial : IContentModule
{
    private static readonly Template<StepByStepTutorialController> Template = new("MenuTutorial", Build);

    public void Register() => MenuContent.AddResident(Template);

    private static StepByStepTutorialController Build(Node node)
    {
        var overlay = new Node("Overlay").Hidden();
        Canvas(overlay, CanvasOrder.TutorialBlocker).With(Blocker());
        // The mask is created under the node and not under the overlay, so it doesn't depend on
        // the overlay being shown.
        var tutorial = overlay.Attach(
            new StepByStepTutorialController
            {
                forcedClickController = TutorialOverlays.FocusMask.Create(node),
                feedingDialogue = Tables.Load<DataDialogueList>("dialogues/feeding"),
                petDialogue = Tables.Load<DataDialogueList>("dialogues/first-pet"),
            }
        );
        node.Add(overlay);
        // The menu's instance is looked up when a tutorial completes, so it needn't exist yet
        // while this is built.
        tutorial.RegisterCompleteTutorial(key => MainMenuScreenController.instance.OnTutorialComplete(key));
        return tutorial;
    }
}
