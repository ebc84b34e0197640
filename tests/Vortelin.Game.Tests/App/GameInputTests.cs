/*
 * Checks that GameInputManager turns sent input into per-frame states. Input is sent first and
 * read after a frame has run. Down and up each last a single frame, while pressed holds in
 * between.
 */
namespace Vortelin.Tests;

public sealed class GameInputTests : GameTest
{
    /// <summary>
    /// Letters and digits use their character codes, so '0' + 7 is 55 and stands for the digit 7.
    /// </summary>
    [Theory]
    [InlineData(27, Key.Back)]
    [InlineData(32, Key.Space)]
    [InlineData('0' + 7, Key.Digit0 + 7)]
    [InlineData('z', Key.Z)]
    [InlineData(308, Key.LeftAlt)]
    public void A_key_is_known_by_its_classic_code(int code, Key key)
    {
        Input.SendHold(key, true);
        RunFrames(1);
        Assert.Equal((true, true, false), StateOf(code));
        RunFrames(1);
        Assert.Equal((false, true, false), StateOf(code));
        Input.SendHold(key, false);
        RunFrames(1);
        Assert.Equal((false, false, true), StateOf(code));
        // An unknown code reads as untouched instead of failing.
        Assert.Equal((false, false, false), StateOf(999));
    }

    [Fact]
    public void Turning_to_another_window_lets_go_of_everything()
    {
        Input.SendPress(Vector2.One);
        Input.SendHold(Key.SecondButton, true);
        RunFrames(1);
        Assert.True(GameInputManager.MouseButtonDown(0) && GameInputManager.MouseButtonDown(1));
        Assert.Equal(Vector2.One, GameInputManager.PointerPosition);

        // One call must release the pointer and the second button alike, and both must report an
        // up, so that nothing stays held.
        Input.SendLetGo();
        RunFrames(1);
        Assert.True(GameInputManager.MouseButtonUp(0) && GameInputManager.MouseButtonUp(1));
        Assert.False(GameInputManager.MouseButtonPressed(0) || GameInputManager.MouseButtonPressed(1));
    }

    private static (bool Down, bool Pressed, bool Up) StateOf(int code) =>
        (GameInputManager.IsKeyDown(code), GameInputManager.IsKeyPressed(code), GameInputManager.IsKeyUp(code));
}
