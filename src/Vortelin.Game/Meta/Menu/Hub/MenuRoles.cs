namespace Vortelin.Game;

/// <summary>The object of the menu scene that plays the guided tutorials.</summary>
public interface IMenuTutorial
{
    /// <summary>Tutorials that it can't play are left out of the queue, and stay to be seen.</summary>
    bool CanPlay(string key);

    /// <summary>Plays one, and then calls <see cref="MainMenuScreenController.OnTutorialComplete"/>.</summary>
    void PlayTutorial(string key);
}

/// <summary>Whatever shows something that live events or the date decide. It is told of a change while it is on the screen.</summary>
public interface IFollowsEvents
{
    void OnEventsChanged();
}

/// <summary>A tab's page that puts a badge on its tab while something waits there.</summary>
public interface INoticeCounts
{
    int NumberOfRedNotice();

    int NumberOfGreenNotice();
}
