namespace Vortelin.Game;

/// <summary>Gives a new player a name and a first mount, which is what makes the save an account.</summary>
public static class NewAccount
{
    public const int LongestName = 16;

    /// <summary>An account's name as it could be typed in the game; empty if that has no letters for it.</summary>
    public static string Fit(string? name)
    {
        var line = OutsideText.Line(name, LongestName);
        return line.All(Font.Of(FontWeight.Regular).Has) ? line : "";
    }

    /// <param name="name">Not empty.</param>
    /// <param name="mountType">The first mount.</param>
    /// <param name="onCreated">Called after the save. A refusal shows a message instead.</param>
    /// <param name="adopt">What else to do with the mount's record before the save.</param>
    public static void Create(
        string name,
        IMountInfo.MountType mountType,
        Action onCreated,
        Action<MountDetail>? adopt = null
    )
    {
        LoadingCanvas.Instance.Show();
        WebserviceHelper.Instance.ChooseName(
            (ok, error, reply) =>
            {
                LoadingCanvas.Instance.Hide();
                if (!ok)
                {
                    PopupManager.Warn(error);
                    return;
                }
                TakeMount(mountType, adopt);
                WebserviceHelper.Instance.RenewAccessToken(reply.accessToken);
                DataManager.Instance.playerData.name = name;
                DataManager.Save();
                onCreated();
            }
        );
    }

    private static void TakeMount(IMountInfo.MountType mountType, Action<MountDetail>? adopt)
    {
        var data = DataManager.Instance;
        if (data.mountData.GetMountDetail(mountType) is not { } mount)
        {
            Log.Error("Choose Brivel: SOMETHING WRONG!");
            return;
        }
        adopt?.Invoke(mount);
        if (data.inventoryData.eggStoreData.slots is [var firstSlot, ..])
            firstSlot.mountType = mountType;
    }
}
