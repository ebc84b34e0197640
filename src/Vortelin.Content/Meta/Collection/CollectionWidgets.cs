/*
 * Builds ready-wired pieces of interface: each widget method makes its nodes, puts the labels and
 * images that change later into a controller's fields, and attaches that controller to the
 * outermost node. Callers get the controller back and place it in their own layout, so the
 * references and the visible nodes are the same objects. The particle methods go through Effect,
 * which hands back two things: the emitter to play and, as an out value, the stage node that the
 * caller must add to its tree. RowOf and CellRow work as a pair, the first making the cells and
 * the second laying them out.
 */
using static Vortelin.Content.Kit;
using Element = Vortelin.Game.ICharacterController.Element;

namespace Vortelin.Content;

/// <summary>The elements and effects that the screens of mounts, pets and equipment share.</summary>
public static class CollectionWidgets
{
    public const float CellSide = 128;

    /// <summary>
    /// The space between neighbours in a row: five cells of 128 would take 5 * 128 + 4 * 10 = 680.
    /// </summary>
    private const float CellGap = 10;

    /// <summary>The full-screen scenery of each element. A creature stands 640 from its top.</summary>
    public static ElementSprites Sceneries =>
        new(Sprite.Load("Menu/Habitats/fire"), Sprite.Load("Menu/Habitats/wood"), Sprite.Load("Menu/Habitats/water"));

    /// <summary>As many of something as a row of a grid has.</summary>
    public static T[] RowOf<T>(Func<T> build) => [.. Enumerable.Range(0, CellGrid.CellsPerRow).Select(_ => build())];

    /// <summary>
    /// Takes the node of each component and keeps the order given, from left to right. A caller
    /// that also stores the cells must pass a finished array, such as RowOf returns; a lazy query
    /// would build a second set when read again, and the stored cells would not be those on screen.
    /// </summary>
    public static Node CellRow(IEnumerable<Component> cells) => Row(CellGap, [.. cells.Select(cell => cell.Node)]);

    /// <summary>Says why a grid is empty. It floats over the cells and lets taps through.</summary>
    public static Node NoteOverGrid(string key, string icon) =>
        Column(gap: 8, Patch(Palette.Night.SetAlpha(0.85f)).Fill(), Icon(icon, 72), Body(key, lines: 2))
            .Padding(28, 20)
            .Width(560)
            .On(Anchor.Center)
            .Hidden();

    /// <summary>
    /// The caller supplies the counter's concrete type through create, which gets the finished
    /// view. The counter comes back attached to the button's node, so it can be put in a row of
    /// cells like any other component.
    /// </summary>
    public static T ExpandButton<T>(Func<SlotCounterView, T> create)
        where T : SlotCounter
    {
        var plus = Icon(UiIcon.Plus, 56).On(Anchor.Center, 0, 16);
        var count = Row(gap: 0, Caption().As(out var amount), Caption().As(out var limit)).Across(Anchor.Bottom, 12);
        // Starts fully transparent and gets its opacity from the flash clip below.
        var warning = Patch(Palette.Bad.SetAlpha(0)).Fill(6);
        var button = Tappable(Cell(CellFrame.Uncommon, CellSide), warning, plus, count)
            .Size(CellSide)
            .Grouped(out var group)
            .Named("Expand");
        // Halfway through, the plus is at 1.25 of its size and the warning at 0.9 opacity. Both
        // tracks end on the value they start with, so the loop has no jump.
        var flash = new Clip(SlotCounter.FlashState, 1)
            .Scale(plus, (0, 1), (0.5f, 1.25f), (1, 1))
            .Track(() => warning.Alpha, alpha => warning.Alpha = alpha, (0, 0), (0.5f, 0.9f), (1, 0));
        // The idle clip has no tracks and so moves nothing; it gives the animator a state to rest
        // in beside the flash.
        var animator = button
            .Node.Attach(new Animator())
            .Add(new Clip(SlotCounter.IdleState, 1).Loop())
            .Add(flash.Loop());
        return button.Node.Attach(create(new(button, animator, group, amount, limit)));
    }

    /// <summary>A small button with an icon and a word for its screen to set.</summary>
    public static ImageTextButton ChangingButton(Tone tone, string icon)
    {
        // The word starts without text. Clicks are subscribed through the result's button field,
        // because the method returns the controller and not the button.
        var button = SmallButton(tone, Amount(Icon(icon, 34).As(out var image), Text().Sized(28).As(out var word)));
        return button.Node.Attach(
            new ImageTextButton
            {
                button = button,
                textValue = word,
                imageIcon = image,
            }
        );
    }

    /// <summary>
    /// The icon is sized from the name's font at the moment of the call, so size the label before
    /// passing it: a font size of 25 gives an icon of 35. A later change to the font leaves the
    /// icon as it is.
    /// </summary>
    public static UIIconLabelValueController NamedValue(string icon, Label name, Label value) =>
        Row(gap: 10, Icon(icon, name.FontSize * 1.4f).As(out var image), name, value)
            .Attach(
                new UIIconLabelValueController
                {
                    imageIcon = image,
                    textLabel = name,
                    textValue = value,
                }
            );

    /// <summary>An icon beside a bar with its quantity, under a caption.</summary>
    public static UIMountProgessController Progress(Tone tone, string? key = null, string? icon = null)
    {
        // The quantity is laid inside the bar. The fill gets its own controller on the bar's node
        // further down, and through that node MountPanels adds a second fill to the same bar.
        var bar = Bar(tone, Caption().As(out var quantity), height: 40);
        // Key and icon may both be left out; the controller keeps the caption and the picture, so
        // they can still be set afterwards.
        var (picture, caption) = (Icon(icon, 72), Caption(key).Sized(26).Align(Anchor.Left));
        return Row(gap: 12, picture, Column(gap: 4, caption, bar).Grow())
            .Named("Progress")
            .Attach(
                new UIMountProgessController
                {
                    imageIcon = picture,
                    textLabel = caption,
                    textQuantity = quantity,
                    imageValue = bar.Node.Attach(new UIProgressBarController { imageFill = bar.Fill }),
                }
            );
    }

    /// <summary>
    /// The text scales with the icon at 0.42 of its size: the default 72 gives about 30, and 96
    /// gives about 40.
    /// </summary>
    public static UIIconLabelController IconLabel(float size = 72) =>
        Row(gap: 14, Icon(size: size).As(out var icon), Text().Sized(size * 0.42f).As(out var label))
            .Named("IconLabel")
            .Attach(new UIIconLabelController { imageIcon = icon, textLabel = label });

    /// <summary>A row with a label at its left and "now → after" at its right.</summary>
    public static UIEstimateControllerNumber NumberEstimate(string? key = null) =>
        Row(
                gap: 12,
                Text(key).Tint(Palette.Muted).Align(Anchor.Left).Grow().As(out var label),
                Text().Sized(34).As(out var current),
                Icon(UiIcon.Becomes, 40).As(out var arrow),
                Text().Sized(34).Tint(Palette.Good).As(out var estimate)
            )
            .Named("Estimate")
            .Attach(
                new UIEstimateControllerNumber
                {
                    textLabel = label,
                    textValueCurrent = current,
                    textValueEstimate = estimate,
                    imageArrow = arrow,
                }
            );

    /// <summary>Two rows of stars with an arrow between them.</summary>
    public static UIEstimateControllerStars StarsEstimate(float size = 52)
    {
        // The list handed to the controller follows the row: index 0 is the left row of stars,
        // index 1 the one after the arrow.
        var (now, arrow, after) = (Widgets.StarList(size), Icon(UiIcon.Becomes, size), Widgets.StarList(size));
        return Row(now, arrow, after)
            .Named("StarsEstimate")
            .Attach(new UIEstimateControllerStars { listStarsController = [now, after] });
    }

    /// <summary>Particles in the middle of their parent that wait to be played; playing the result plays them all.</summary>
    public static ParticleEmitter Effect(float size, out Node stage, params ParticleEmitter[] emitters)
    {
        // Switched off for every emitter before the stage is made, so that nothing plays merely
        // because the stage appears. At least one emitter is needed, since the first is the one
        // returned; an empty list would throw there.
        Array.ForEach(emitters, emitter => emitter.PlaysOnEnable = false);
        stage = Widgets.Particles(size, emitters);
        return emitters[0];
    }

    /// <summary>
    /// The ring comes first in the list and is therefore the emitter that the caller gets to play.
    /// </summary>
    public static ParticleEmitter LevelUpBurst(float size, out Node stage) =>
        Effect(
            size,
            out stage,
            Emitters.Ring(Palette.Gold),
            Emitters.Sparks(Palette.Gold, 18),
            Emitters.Debris(Palette.Good, "sparkle", 12)
        );

    /// <summary>Light that gathers for two seconds and then bursts.</summary>
    public static ParticleEmitter EvolutionBurst(float size, out Node stage)
    {
        // Used twice, as the length of the charge and as the delay of the burst, so that one
        // starts when the other stops. Change it here and both stay in step.
        const float chargeSeconds = 2;
        ParticleEmitter[] burst =
        [
            Emitters.Flash(Color.White),
            Emitters.Ring(Palette.Gold),
            Emitters.Sparks(Color.White, 26),
            Emitters.Debris(Palette.Gold, "confetti", 24),
        ];
        // The burst is played together with the charge and waits out this delay. Sparks born just
        // before the two seconds are up live half a second more, so they overlap the flash until
        // about 2.5.
        Array.ForEach(burst, emitter => emitter.StartDelay = chargeSeconds);
        // Charge makes a new emitter on each call, so the duration set here touches no other
        // effect. It goes first in the list below, which makes it the one to play.
        var charge = Charge(Palette.Gold);
        charge.Duration = chargeSeconds;
        return Effect(size, out stage, [charge, .. burst]);
    }

    /// <summary>Sparks that keep streaming inwards.</summary>
    public static ParticleEmitter Charge(Color color)
    {
        // The negative speed pulls sparks from the rim to the middle. One that starts at 0.9 and
        // moves at 1.6 covers 0.8 in its 0.5 seconds and ends 0.1 from the centre; a much longer
        // life would carry it out on the other side.
        var sparks = Emitters.Twinkles(color, perSecond: 60);
        (sparks.Radius, sparks.StartSpeed, sparks.StartLifetime) = ((0.7f, 0.9f), (-1.6f, -1.2f), 0.5f);
        (sparks.StartSize, sparks.Additive) = ((0.08f, 0.2f), true);
        return sparks;
    }

    /// <summary>Embers, bubbles or leaves that drift across the upper half of a screen.</summary>
    public static Template<ParticleEmitter> ElementMotes(Element element) =>
        new(
            $"Motes_{element}",
            node =>
            {
                // Any element other than fire and water gets the leaf. The shape chosen here also
                // completes the sprite's path below.
                var (shape, color, direction) = element switch
                {
                    Element.fire => ("sparkle", Palette.Gold, 90),
                    Element.water => ("ring", Color.White.SetAlpha(0.7f), 90),
                    _ => ("leaf", Palette.Good, 250),
                };
                // At 6 a second and a life of 2 to 3.5 seconds, about 12 to 21 motes are in the
                // air at once.
                var motes = Emitters.Twinkles(color, perSecond: 6);
                motes.Sprite = Sprite.Load($"Effects/Particles/{shape}");
                (motes.Area, motes.Radius, motes.Direction, motes.Spread) = (new(7, 5), 0, direction, 20);
                (motes.StartSpeed, motes.StartLifetime, motes.Spin) = ((0.4f, 0.9f), (2, 3.5f), (-80, 80));
                // The emitter's measures are in world units, so the node is scaled up to pixels:
                // the area of 7 by 5 then covers 7 by 5 times PixelsPerUnit on the screen.
                node.Scale = new Vector2(Sprite.PixelsPerUnit);
                return node.Attach(motes);
            }
        );
}
