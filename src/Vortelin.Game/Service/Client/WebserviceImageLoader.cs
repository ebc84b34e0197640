namespace Vortelin.Game;

/// <summary>
/// Downloads pictures and keeps the latest. A failed download calls nobody back. Other players choose the addresses, so
/// nothing is fetched without a service that connects them, and no private address but the service's own.
/// </summary>
public sealed class WebserviceImageLoader(WebserviceHelper client)
{
    private const int MostPictures = 50;

    /// <summary>In pixels. No screen shows another player's face larger.</summary>
    private const int DetailOfFace = 256;

    private readonly OrderedDictionary<string, Sprite> imageStore = [];
    private readonly List<WebserviceImageCallbackItem> callbacks = [];

    /// <summary>Calls back inside the call for a picture that is already here.</summary>
    /// <param name="target">Whose face it is; null for any other picture, which is kept at its full size.</param>
    public void LoadImage(string? url, Action<Sprite> callback, object? target)
    {
        if (string.IsNullOrEmpty(url) || client.OutsideService is not { } service)
            return;
        if (GetImageFromStore(url) is { } known)
        {
            callback(known);
            return;
        }
        SaveCallBack(url, callback, target);
        client.StartRoutine(
            LoadTexture(
                url,
                service,
                isFace: target != null,
                picture =>
                {
                    if (picture == null)
                    {
                        Log.Info("Response is nill");
                        DeleteCallBack(url);
                        return;
                    }
                    StoreImage(url, picture);
                    InvokeCallBack(url, picture);
                }
            )
        );
    }

    public Sprite? GetImageFromStore(string url) => imageStore.GetValueOrDefault(url);

    public void StoreImage(string url, Sprite picture)
    {
        // Two who ask for a picture at once each download it.
        imageStore.Remove(url);
        if (imageStore.Count >= MostPictures)
            imageStore.RemoveAt(0);
        imageStore[url] = picture;
    }

    public void SaveCallBack(string url, Action<Sprite> callback, object? target) =>
        callbacks.Add(new(target, url, callback));

    public void DeleteCallBack(string? url, object? target) =>
        callbacks.RemoveAll(item => target != null && ReferenceEquals(item.target, target) && item.imageUrl == url);

    public void DeleteCallBack(string url) => callbacks.RemoveAll(item => item.imageUrl == url);

    public void InvokeCallBack(string url, Sprite picture)
    {
        // Taken out first, because a callback may ask for further pictures.
        var waiting = callbacks.FindAll(item => item.imageUrl == url);
        DeleteCallBack(url);
        foreach (var item in waiting)
            Log.Guard(item.callback, picture);
    }

    public void ClearStore() => imageStore.Clear();

    public void ClearCallback() => callbacks.Clear();

    private IEnumerator LoadTexture(string url, Uri service, bool isFace, Action<Sprite?> callback)
    {
        HttpResult? result = null;
        yield return client.Transport.Send(
            url,
            null,
            null,
            new ServiceRequest(),
            answer => result = answer,
            origin: service
        );
        var decoding = Task.Run(() =>
            result is not { IsSuccess: true, Body: { } bytes } ? null
            : isFace ? Sprite.FromBytes(bytes, DetailOfFace)
            : Sprite.FromBytes(bytes)
        );
        yield return Wait.Until(() => decoding.IsCompleted);
        if (decoding.Result == null)
            Log.Error(
                TokenMask.Apply(
                    $"Failed to load image: {OutsideText.Excerpt(url)} error:{result?.Failure ?? "Not a picture"}"
                )
            );
        callback(decoding.Result);
    }

    /// <summary>Someone who waits for a picture.</summary>
    private sealed record WebserviceImageCallbackItem(object? target, string imageUrl, Action<Sprite> callback);
}
