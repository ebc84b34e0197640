using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>
/// Elements that come with a controller of the game, built like those of the <see cref="Kit"/>. See "Widgets" in
/// docs/content.md.
/// </summary>
public static partial class Widgets
{
    /// <summary>A dialog that a screen opens over itself. It starts switched off.</summary>
    public static Node OverScreen(Node box, out Image dimmer) => Stack(Dimmer().As(out dimmer), box).Fill().Hidden();

    /// <summary>Makes a node a panel that unfolds over a shade, and that its close button and the back key close.</summary>
    public static T Modal<T>(Node node, Button close, T panel, int order = 0)
        where T : BackKeyPanel
    {
        panel.mainCanvas = Canvas(node, order).With(Dimmer().As(out var dimmer), panel.contentPanel);
        panel.backgroundImg = dimmer;
        close.Clicked += panel.OnButtonCloseClicked;
        return node.Attach(panel);
    }

    /// <summary>Makes a node a single-use panel that unfolds, and is destroyed by its close button or the back key.</summary>
    public static UIBasePanelAnimatorController AnimatedPanel(Node node, Node box, Button close)
    {
        node.Fill().Add(Dimmer().As(out var dimmer), box);
        var panel = node.Attach(
            new UIBasePanelAnimatorController
            {
                contentPanel = box,
                backgroundImg = dimmer,
                buttonBack = close,
                _panelName = node.Name,
            }
        );
        close.Clicked += panel.ButtonCloseOnClick;
        return panel;
    }

    /// <summary>A clock and the time left. Call its Load and Play.</summary>
    public static CDTimeView Countdown(float fontSize = 26)
    {
        var (clock, time) = (Icon(UiIcon.Clock, fontSize * 1.4f), Text().Sized(fontSize));
        time.Node.Attach(new UITimerFitter());
        return Amount(clock, time).Hug().Named("Countdown").Attach(new CDTimeView { txtTimer = time, icon = clock });
    }

    /// <summary>A slider of whole steps with its value after it.</summary>
    public static UILabelSlider LabelSlider(Tone tone = Tone.Info, int steps = 10)
    {
        var (slider, value) = (Slider(tone).Grow(), Text().Align(Anchor.Right).Width(84));
        (slider.Max, slider.WholeNumbers) = (steps, true);
        return Row(slider, value).Named("LabelSlider").Attach(new UILabelSlider { slider = slider, textValue = value });
    }

    /// <summary>A bar that stays unseen until it is installed and shown.</summary>
    public static MyProgressBarController InstalledBar(Tone tone = Tone.Info, float height = 36)
    {
        var bar = Bar(tone, height: height).Grouped(out var group);
        return bar.Node.Attach(new MyProgressBarController { myCanvasGroup = group, imgProgress = bar.Fill });
    }

    /// <summary>Makes a bar write its value and its maximum into a label.</summary>
    public static ProgressBarController Counting(this ProgressBar bar, Label text) =>
        bar.Node.Attach(new ProgressBarController { slider = bar, txtProgress = text });

    /// <summary>A button with a price that can roll.</summary>
    public static TextButton RollingPriceButton(Tone tone, Image currency, string? key = null)
    {
        var button = PriceButton(tone, currency, Text().As(out var price), key);
        return button.Node.Attach(new TextButton { button = button, textValue = price });
    }

    /// <summary>Gives a label words about watching a video, or those for players who are spared it.</summary>
    public static Label ForVideo(this Label label, string key)
    {
        label.Node.Attach(new VideoWords { label = label, key = key });
        return label;
    }

    /// <summary>Makes a button shine while a rewarded video is ready.</summary>
    public static Button ShiningForVideo(this Button button)
    {
        button.Node.Attach(new RVAdButton { targetBtn = button, uiShiny = ShineOf(button) });
        return button;
    }

    /// <summary>Gives a button a badge and a shine while a rewarded video is ready.</summary>
    public static ButtonCheckNotiAds VideoNotice(Button button)
    {
        button.With(Badge().Hidden().As(out var badge));
        return button.Node.Attach(new ButtonCheckNotiAds { badge = badge, shinyEffect = ShineOf(button) });
    }

    /// <summary>Makes an element explain itself in a tooltip when it is tapped.</summary>
    public static ShowPopUpOnTouch Tooltip(Node element, string messageKey, string titleKey = "")
    {
        element.Add(Blocker());
        return element.Attach(
            new ShowPopUpOnTouch
            {
                title = titleKey,
                message = messageKey,
                type = PopUpType.InfoBox,
                textType = TextType.LocalizedTerm,
            }
        );
    }

    /// <summary>Makes an element wiggle every few seconds.</summary>
    public static LoopAnimation Wiggle(Node element, float interval = 3)
    {
        var wiggle = new Clip("Wiggle", 0.6f)
            .Rotate(element, (0, 0), (0.1f, -10), (0.22f, 9), (0.34f, -7), (0.46f, 4), (0.6f, 0))
            .Scale(element, (0, 1), (0.2f, 1.12f), (0.6f, 1));
        var animator = element.Attach(new Animator()).Add(wiggle);
        return element.Attach(
            new LoopAnimation
            {
                animator = animator,
                AnimKey = wiggle.Name,
                LoopInterval = interval,
            }
        );
    }

    /// <summary>An image that shows the mount or pet of its sprite alive, flapping and blinking.</summary>
    /// <param name="isFull">Whether it is as large as fits at its first stage already.</param>
    public static Image LivePicture(float width, float height, bool isFull = false)
    {
        var image = Picture().Size(width, height).Named("LivePicture");
        image.Enabled = false;
        image.Node.Attach(
            new LivePortrait(image, Creature.Portrait(image, width, height))
            {
                Fills = isFull ? new Vector2(width, height) : null,
            }
        );
        return image;
    }

    /// <summary>Particles for a screen, in the middle of their parent. They move while the game is paused.</summary>
    /// <param name="size">The canvas units that one unit of the emitters takes.</param>
    public static Node Particles(float size, params ParticleEmitter[] emitters)
    {
        var stage = Stage(out var holder, size / Sprite.PixelsPerUnit).On(Anchor.Center).Named("Particles");
        foreach (var emitter in emitters)
            holder.Attach(emitter).UsesRealTime = true;
        return stage;
    }

    /// <summary>What ends the row of a mission or achievement: the way to it, its claim, and the mark of one claimed.</summary>
    public static (Button Go, Button Claim, Node Claimed) GoalButtons()
    {
        const float width = 150;
        var go = SmallButton(Tone.Info, "Achievements/Go").Width(width).Named("Go");
        var claim = SmallButton(Tone.Confirm, "Achievements/Claim").Width(width).Named("Claim");
        claim.Image?.Shining();
        return (go, claim, Stack(Icon(UiIcon.Check, 64)).Width(width));
    }

    /// <summary>Sweeps a highlight over a button for as long as the result is enabled.</summary>
    public static ShineSweep ShineOf(Button button) =>
        button.Node.Attach(new ShineSweep(shine => button.Image?.Shine = shine));
}
