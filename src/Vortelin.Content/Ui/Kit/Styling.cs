namespace Vortelin.Content;

/// <summary>Chainable settings for labels, images and buttons. Each returns the element.</summary>
public static class Styling
{
    public static T Tint<T>(this T graphic, Color color)
        where T : Graphic
    {
        graphic.Color = color;
        return graphic;
    }

    /// <summary>Shows a text that needs no translation, such as a number.</summary>
    public static Label Showing(this Label label, string text)
    {
        label.Text = text;
        return label;
    }

    public static Label Sized(this Label label, float fontSize)
    {
        label.FontSize = fontSize;
        return label;
    }

    /// <summary>Sweeps a highlight across it now and then.</summary>
    public static Image Shining(this Image image)
    {
        image.Node.Attach(new ShineSweep(position => image.Shine = position));
        return image;
    }

    /// <summary>Goes on beside the screen in a wide window.</summary>
    public static Image GoingOn(this Image image)
    {
        image.GoesOnBeside = true;
        return image;
    }

    public static T OnClick<T>(this T button, Action action)
        where T : Button
    {
        button.Clicked += action;
        return button;
    }
}
