/*
 * SetData fills the cell and picks its frame, and OnClick passes the cell itself to onClick, so
 * that the listener can read the mount from data.
 */
namespace Vortelin.Game;

/// <summary>A mount in a frame of its element's colour, or an empty place.</summary>
public sealed class IdleBrivelCell : Component
{
    public required Image imgIcon;
    public required Image imgBorder;
    public required Sprite? sprNormal;
    public required Sprite? sprWood;
    public required Sprite? sprFire;
    public required Sprite? sprWater;
    public Action<IdleBrivelCell>? onClick;

    public MountDetail? data { get; private set; }

    public void SetData(MountDetail? mount)
    {
        // A null mount makes an empty place: the icon is hidden and the null arm below picks the
        // normal frame.
        data = mount;
        imgIcon.Node.SetActive(mount != null);
        imgIcon.Sprite = mount?.GetCurrentModelInfo().icon;
        // The last arm takes whichever element is neither wood nor fire.
        imgBorder.Sprite = mount?.element switch
        {
            null => sprNormal,
            ICharacterController.Element.wood => sprWood,
            ICharacterController.Element.fire => sprFire,
            _ => sprWater,
        };
    }

    public void OnClick()
    {
        // An empty place swallows the click, so listeners are called only with a cell whose data
        // is set.
        if (data != null)
            onClick?.Invoke(this);
    }
}
