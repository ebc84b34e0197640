/*
 * Fetches the picture at uri through the shared web transport and lets OnFinished either show it
 * or log the failure.
 */
namespace Vortelin.Game;

/// <summary>Downloads a picture and shows it.</summary>
public sealed class MonstersController : Component
{
    public required Image image;
    public string uri = "";

    public void Download()
    {
        // The image stays hidden until a picture has been made from the answer, so a failed
        // download leaves no old picture showing.
        image.Enabled = false;
        StartRoutine(WebserviceHelper.instance.Transport.Send(uri, null, null, new ServiceRequest(), OnFinished));
    }

    private void OnFinished(HttpResult result)
    {
        if (result.Body == null)
            Log.Error("Request Finished with Error! " + result.Failure);
        else if (!result.IsSuccess)
            Log.Warning(
                $"Request finished Successfully, but the server sent an error. Status Code: {result.Failure} Message: {result.Text}"
            );
        else
            image.Enabled = (image.Sprite = Sprite.FromBytes(result.Body)) != null;
    }
}
