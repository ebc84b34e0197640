namespace Vortelin.Game;

/// <summary>Splits off small copies of the mount, which trail it and shoot with a share of its damage.</summary>
public sealed class SkillBodyDivisionController : PassiveSkillController<SkillBodyDivisionValueLevelDetail>
{
    /// <summary>How many of the mount's recorded steps each copy stays behind the one before it.</summary>
    private const int FollowSpacing = 10;

    public required ITemplate<MiniPetController> miniPetPrefab;

    /// <summary>Where the copies start; there is one for each.</summary>
    public List<Node> placeHolders = [];
    public readonly List<MiniPetController> miniPetControllers = [];

    public override void SetUpShot()
    {
        foreach (var pet in miniPetControllers)
        {
            pet.gunController.SetUpShot();
            pet.StartFollowHost();
        }
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void SetUpStopShot() => miniPetControllers.ForEach(pet => pet.gunController.SetUpStopShot());

    /// <inheritdoc cref="SetUpStopShot"/>
    public void SetUpPauseShot() => miniPetControllers.ForEach(pet => pet.gunController.PauseShot());

    /// <inheritdoc cref="SetUpStopShot"/>
    public void SetUpResumeShot() => miniPetControllers.ForEach(pet => pet.gunController.ResumeShot());

    public void SetUpWhenHostRevive() => miniPetControllers.ForEach(pet => pet.SetUpRevive());

    public void SetUpWhenHostHideAndRevive() => miniPetControllers.ForEach(pet => pet.HideAndWaitToRevive());

    public void SetUpWhenHostDie()
    {
        foreach (var pet in miniPetControllers)
            pet.OrNull()?.SelfDestruction();
        miniPetControllers.Clear();
    }

    protected override void Subscribe(IMountCallbackManager mountEvents)
    {
        mountEvents.onRevive += SetUpWhenHostRevive;
        mountEvents.onHideAndWaitToRevive += SetUpWhenHostHideAndRevive;
        mountEvents.onDestroy += SetUpWhenHostDie;
    }

    protected override void OnInstall()
    {
        var damage = ShareOfHostDamage(Row.percentDamageFromHost);
        foreach (var place in placeHolders)
        {
            var pet = miniPetPrefab.Create(host.Node.Parent, place.Position);
            miniPetControllers.Add(pet);
            pet.Install(host, damage, Row.atkSpeed, place, FollowSpacing * miniPetControllers.Count);
            pet.element = host.element;
            host.AddToMyListPet(pet, isShowEffect: false);
        }
    }

    protected override void OnHostLevelUp()
    {
        foreach (var pet in miniPetControllers)
            pet.SetDamageFromHostAgain(ShareOfHostDamage(Row.percentDamageFromHost));
    }
}
