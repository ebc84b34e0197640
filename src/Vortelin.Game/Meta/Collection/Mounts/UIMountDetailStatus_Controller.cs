namespace Vortelin.Game;

/// <summary>The lower half of the mount screen. Of its three tabs only the open one has a view.</summary>
public sealed class UIMountDetailStatus_Controller : MountScreenPart
{
    public required ITemplate<UIMountDetailStatusStats_Controller> assetStatusStats;
    public required ITemplate<UIMountDetailStatusSkillList_Controller> assetStatusSkills;
    public required ITemplate<UIMountDetailEquipmentList_Controller> assetStatusEquipments;
    public required Node holderDetails;
    public required UIMountDetailStatusTabGroup_Controller tabsController;

    private MountTabView? view;

    public UIMountDetailStatusStats_Controller? statsController => view as UIMountDetailStatusStats_Controller;

    public UIMountDetailEquipmentList_Controller? equipsController => view as UIMountDetailEquipmentList_Controller;

    /// <param name="showTabIndex">One of the tabs of <see cref="MountDetailUIData"/>; any other stands for the stats.</param>
    public void StartShow(int showTabIndex)
    {
        tabsController.Refresh();
        tabsController.TabAt(showTabIndex).IsOn = true;
        SlideUp();
    }

    public void StartHide() => Node.Destroy();

    public void StartRefresh()
    {
        tabsController.Refresh();
        view?.StartRefresh();
    }

    public void RefreshAffordable() => view?.RefreshAffordable();

    public Routine? StartSwitchMount()
    {
        tabsController.Refresh();
        return view?.StartChange();
    }

    public Routine StartSwitchTab()
    {
        RefreshTabEquipmentBadge();
        view?.Node.Destroy();
        view = TemplateOfOpenTab().Create(holderDetails);
        return view.StartShow();
    }

    public void RefreshTabEquipmentBadge() =>
        SetBadge(tabsController.tabEquip, Inventory.equipments.Exists(piece => piece.isNew), NoticeBadgeType.Red);

    private ITemplate<MountTabView> TemplateOfOpenTab()
    {
        if (tabsController.tabSkills.IsOn)
            return assetStatusSkills;
        return tabsController.tabEquip.IsOn ? assetStatusEquipments : assetStatusStats;
    }
}

/// <summary>What one tab of the mount's status panel shows.</summary>
public abstract class MountTabView : MountScreenPart
{
    /// <summary>The tab has opened.</summary>
    public abstract Routine StartShow();

    /// <summary>The screen has moved on to another mount.</summary>
    public abstract Routine StartChange();

    /// <summary>The mount has changed.</summary>
    public virtual void StartRefresh() => StartShow();

    /// <summary>The player's balances have changed.</summary>
    public virtual void RefreshAffordable() { }
}
