/*
 * Checks when a SpriteAtlas paints drawings into textures, how often, and when it gives textures
 * up. Most tests build a DrawList of their own around an atlas whose textures are CountingTexture
 * objects, so they can follow each texture without a graphics device. SceneDrawing.Build stands
 * for one drawn frame, and the tests look at the vertices, batches and textures it leaves behind.
 * With inBackground false the painting is done within Build, which makes counts exact.
 */
using SkiaSharp;

namespace Vortelin.Tests;

public class SpriteAtlasTests : PictureTest
{
    private readonly List<CountingTexture> textures = [];

    /// <summary>
    /// The ground would add vertices and batches of its own, and the tests expect none but their
    /// sprite's.
    /// </summary>
    public SpriteAtlasTests() => Ground.Node.Destroy();

    [Fact]
    public void A_sprite_drawn_larger_is_rasterised_again_and_stays_sharp()
    {
        WriteArt(
            "Dot",
            """<svg viewBox="-5 -5 10 10"><rect x="-5" y="-5" width="5.3" height="10" fill="#f00"/></svg>"""
        );
        var node = Show(Load("Dot")).Node;
        AssertPixels((-0.03f, 0, Red));

        // The edge lies 0.3 drawing units right of the middle. At 100 to a world unit and 40 times
        // the size that is 0.12, between the two pixels. A stretched small picture would blur it.
        node.Scale = new Vector2(40);
        AssertPixels((0.10f, 0, Red), (0.14f, 0, DrawList.Backdrop));
    }

    [Fact]
    public void A_growing_sprite_is_rasterised_only_now_and_then_and_never_without_a_picture()
    {
        var paintings = 0;
        var node = Show(Sprite.FromDrawing(SKRect.Create(100, 100), _ => paintings++)).Node;
        RunFrames(5);
        Assert.Equal(0, paintings);

        var list = new DrawList(new SpriteAtlas((_, _) => CreateTexture(), inBackground: false));
        for (var frame = 0; frame < 200; frame++)
        {
            // The scale swings between 1 and 2, once up and down in 40 frames, so 200 frames make
            // five swings. Three paintings in all mean that sizes already painted are used again.
            node.Scale = new Vector2(1 + Maths.PingPong(frame / 20f, 1));
            SceneDrawing.Build(list, 576, 1024);
        }
        Assert.Equal(3, paintings);
    }

    [Fact]
    public void A_new_drawing_is_left_to_a_worker_and_shows_when_that_is_done()
    {
        WriteArt("Dot", """<svg viewBox="0 0 10 10"><circle r="5"/></svg>""");
        Show(Load("Dot"));
        var list = new DrawList(new SpriteAtlas((_, _) => CreateTexture(), inBackground: true));

        SceneDrawing.Build(list, 576, 1024);
        Assert.Empty(list.Vertices.ToArray());
        // Each try builds another frame, since a finished picture only gets into the list through
        // Build. Four vertices are one sprite.
        Assert.True(SpinWait.SpinUntil(Shows, TimeSpan.FromMinutes(1)));

        bool Shows()
        {
            SceneDrawing.Build(list, 576, 1024);
            return list.Vertices.Count == 4;
        }
    }

    [Fact]
    public void Flat_colour_covers_the_screen_from_its_first_picture()
    {
        Show(Sprite.White).Node.Scale = new Vector2(20);
        var list = new DrawList(new SpriteAtlas((_, _) => CreateTexture(), inBackground: true));

        SceneDrawing.Build(list, 576, 1024);
        // No worker is waited for here, although the atlas paints in the background.
        Assert.Equal(4, list.Vertices.Count);
    }

    [Fact]
    public void Unused_pages_are_given_up_and_their_sprites_can_come_back()
    {
        var sprites = Enumerable
            .Range(0, 6)
            .Select(_ => Sprite.FromDrawing(SKRect.Create(800, 800), _ => { }))
            .ToList();
        var list = new DrawList(
            new SpriteAtlas((_, _) => CreateTexture(), inBackground: false) { TexelsPerPixel = 3.4f }
        );
        var renderer = Show(sprites[0]);

        // The first sprite comes round again after five others, when its page may have been given
        // up.
        foreach (var sprite in sprites.Append(sprites[0]))
        {
            renderer.Sprite = sprite;
            SceneDrawing.Build(list, 576, 1024);
            Assert.False(((CountingTexture)list.Batches[0].Texture).IsDisposed);
        }
        Assert.Equal(3, textures.Count(texture => !texture.IsDisposed));
    }

    [Fact]
    public void New_sprites_find_a_texture_that_was_made_while_the_scene_was_loading()
    {
        var list = new DrawList(new SpriteAtlas((_, _) => CreateTexture(), inBackground: true));
        SpriteAtlas.PrepareForScene();
        SceneDrawing.Build(list, 576, 1024);
        var made = textures.Count;

        Show(Sprite.FromDrawing(SKRect.Create(20, 20), _ => { }));
        SceneDrawing.Build(list, 576, 1024);

        // Only textures that existed before the sprite was shown count, so one made for it now
        // would fail the test.
        Assert.Contains((CountingTexture)list.Batches[0].Texture, textures[..made]);
    }

    private CountingTexture CreateTexture()
    {
        textures.Add(new CountingTexture());
        return textures[^1];
    }

    private sealed class CountingTexture : ITexture
    {
        public bool IsDisposed { get; private set; }

        /// <summary>
        /// Writing to a texture after it was given up fails the test at once.
        /// </summary>
        public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels) => Assert.False(IsDisposed);

        public void Dispose() => IsDisposed = true;
    }
}
