/*
 * Both switches follow one pattern: OnCreate binds a static handler that writes the choice to
 * DataManager, and OnEnable sets the toggle from the stored value each time it appears. The
 * handlers do not save; the settings screen does so when it closes.
 */
namespace Vortelin.Game;

/// <summary>The switch that halves the frame rate.</summary>
public sealed class UISettingFPS_Controller : Component
{
    public required Toggle toggle;

    public static void OnClickToggle(bool isOn)
    {
        // On means the low rate, so the stored flag is the opposite of the switch, and OnEnable
        // negates it again.
        DataManager.Instance.isHighFPS = !isOn;
        GameLoop.TargetFrameRate = isOn ? ApplicationManager.LowFrameRate : ApplicationManager.HighFrameRate;
    }

    protected override void OnCreate() => toggle.Changed += OnClickToggle;

    protected override void OnEnable() => toggle.SetSilently(!DataManager.Instance.isHighFPS);
}

/// <summary>The switch that lets a right click fire the skill.</summary>
public sealed class UISettingSkillActivation_Controller : Component
{
    public required Toggle toggleSecondFingger;

    public static void OnClickButtonSecondFinger(bool isOn) => DataManager.Instance.canUseDoubleFinger = isOn;

    protected override void OnCreate() => toggleSecondFingger.Changed += OnClickButtonSecondFinger;

    protected override void OnEnable() => toggleSecondFingger.SetSilently(DataManager.Instance.canUseDoubleFinger);
}
