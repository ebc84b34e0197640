/*
 * Shows the box and fills both labels from the definition of the given mount type. The type is
 * kept so that StartRefresh can look the texts up again without an argument; a type without a
 * definition leaves them empty.
 */
namespace Vortelin.Game;

/// <summary>The box that names and describes the picked mount.</summary>
public sealed class ChooseBrivelInformation_Controller : Component
{
    public required Label textName;
    public required Label textInformation;

    private IMountInfo.MountType mountType;

    public void StartShow(IMountInfo.MountType newMountType)
    {
        Node.SetActive(true);
        mountType = newMountType;
        StartRefresh();
    }

    public void StartRefresh()
    {
        var info = GameInformation.instance.GetMountInfo(mountType);
        textName.Text = info?.mountName ?? "";
        textInformation.Text = info?.description ?? "";
    }
}
