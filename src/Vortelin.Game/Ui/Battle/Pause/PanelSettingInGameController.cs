/*
 * Ties the sliders and toggles to the audio and steering settings. OnCreate fills the controls and
 * attaches the slider callbacks. The volume, sound and sensitivity handlers write through Change,
 * which then reads the settings back into the controls. The skill button's place takes its own
 * path: it is stored, and an event announces it.
 */
namespace Vortelin.Game;

/// <summary>The settings that can be changed during a battle: the volumes, the steering and the skill button's place.</summary>
public sealed class PanelSettingInGameController : Component
{
    /// <summary>
    /// Converts between a volume and its slider: a volume of 0.7 shows as 7, and a slider at 7 is
    /// stored as 0.7.
    /// </summary>
    private const float StepsOfVolume = 10;

    public required UILabelSlider sliderMusicVolume;
    public required UILabelSlider sliderSfxVolume;
    public required UILabelSlider sliderTouchSensitivity;
    public required Toggle toggleMusic;
    public required Toggle toggleSound;

    /// <summary>Its toggles are in the order of <see cref="DataManager.PositionOfButtonSkillInGame"/>.</summary>
    public required List<Toggle> toggleGroupSkillButtonPosition;

    private static AudioManager Audio => AudioManager.instance;

    private static DataManager Data => DataManager.Instance;

    public void Refresh()
    {
        sliderMusicVolume.Refresh(Audio.musicVolume * StepsOfVolume);
        sliderSfxVolume.Refresh(Audio.soundVolume * StepsOfVolume);
        sliderTouchSensitivity.Refresh(Data.sensitivity);
        // The toggles are set silently, so that showing a value doesn't count as the player
        // changing it.
        toggleMusic.SetSilently(Audio.isEnableMusic);
        toggleSound.SetSilently(Audio.isEnableSound);
        // The enum's number is the index in the list. A number outside the list marks no toggle.
        toggleGroupSkillButtonPosition.ElementAtOrDefault((int)Data.positionOfButtonSkillInGame)?.SetSilently(true);
    }

    public void OnChangeMusicValue(float total) => Change(() => Audio.musicVolume = total / StepsOfVolume);

    public void OnChangeSoundValue(float total) => Change(() => Audio.soundVolume = total / StepsOfVolume);

    public void OnChangeSensitivityValue(float value) => Change(() => Data.sensitivity = value);

    public void OnClickToggleButtonMusic(bool isOn) => Change(() => Audio.isEnableMusic = isOn);

    public void OnClickToggleButtonSound(bool isOn) => Change(() => Audio.isEnableSound = isOn);

    /// <summary>
    /// The choice must be the enum's number, which is also the toggle's place in the list.
    /// </summary>
    public void RefreshPosOfButtonSkill(int choice)
    {
        Data.positionOfButtonSkillInGame = (DataManager.PositionOfButtonSkillInGame)choice;
        GameSetting.FireOnChangePositionButtonSkill();
    }

    protected override void OnCreate()
    {
        // The controls are filled before the callbacks are attached, so these first values don't
        // come back as changes.
        Refresh();
        sliderMusicVolume.callbackOnChangeValue = OnChangeMusicValue;
        sliderSfxVolume.callbackOnChangeValue = OnChangeSoundValue;
        sliderTouchSensitivity.callbackOnChangeValue = OnChangeSensitivityValue;
        sliderMusicVolume.callbackOnClickToggleButton = OnClickToggleButtonMusic;
        sliderSfxVolume.callbackOnClickToggleButton = OnClickToggleButtonSound;
    }

    /// <summary>
    /// Writes first and refreshes after, so the controls show what the settings hold now and not
    /// merely what the slider sent.
    /// </summary>
    private void Change(Action setting)
    {
        setting();
        Refresh();
    }
}
