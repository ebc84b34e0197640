/*
 * Sends the second button to a touch manager and expects one double tap if the player's data
 * allows the double finger, and none otherwise.
 */
namespace Vortelin.Tests;

public sealed class SecondFingerTests : GameTest
{
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void The_right_button_is_a_double_tap_for_those_who_chose_it(bool isChosen, int expected)
    {
        var doubleTaps = 0;
        var node = new Node("Touches");
        node.Attach(new TouchManager()).OnDoubleTapEvent += _ => doubleTaps++;
        Scenes.Root.Add(node);
        Data.canUseDoubleFinger = isChosen;

        Input.SendKey(Key.SecondButton);
        RunFrames(2);

        Assert.Equal(expected, doubleTaps);
    }
}
