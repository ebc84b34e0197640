namespace Vortelin.Game;

// Pictures on the web, such as other players' avatars.
public partial class WebserviceHelper
{
    /// <summary>The configured service; null while the built-in one answers.</summary>
    public Uri? OutsideService =>
        serviceCheckVersionURL != AppSettings.BuiltInServiceAddress
        && Uri.TryCreate(serviceCheckVersionURL, UriKind.Absolute, out var address)
            ? address
            : null;

    public WebserviceImageLoader imageLoader => field ??= new WebserviceImageLoader(this);

    /// <summary>Gets a picture at its full size.</summary>
    public void GetImage(string? url, Action<Sprite> callback) => imageLoader.LoadImage(url, callback, null);

    /// <summary>Gets a face, which no screen shows large.</summary>
    /// <param name="target">Who asks; it can withdraw with <see cref="DeleteImageOnFinishedAction"/>.</param>
    public void GetImage(string? url, object target, Action<Sprite> callback) =>
        imageLoader.LoadImage(url, callback, target);

    public void DeleteImageOnFinishedAction(string? url, object? target) => imageLoader.DeleteCallBack(url, target);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void ClearImageCache()
    {
        imageLoader.ClearStore();
        imageLoader.ClearCallback();
    }
}
