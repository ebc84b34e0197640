/*
 * Repeats throw and wait in one routine: each turn rolls an amount and hands it, with the drop
 * list and this node's position, to the battle's item manager. OnStart begins it when startOnAwake
 * is set, otherwise a call to SetUpThrowItem does.
 */
namespace Vortelin.Game;

/// <summary>Throws items now and then from wherever its node is.</summary>
public sealed class ItemLauncherController : Component
{
    public const int Endless = -1;

    public List<ItemTypeDrop> listItemCanDrop = [];

    /// <summary>The items of one throw; the maximum itself is never reached.</summary>
    public RandomValue numItemCanDrop = new(1, 1);
    public bool canThrow = true;
    public float timeDelay;
    public int countThrow = Endless;
    public bool startOnAwake;

    private Routine? actionThrow;

    public void SetUpThrowItem() => actionThrow ??= StartRoutine(KeepThrowing());

    protected override void OnStart()
    {
        if (startOnAwake)
            SetUpThrowItem();
    }

    private IEnumerator KeepThrowing()
    {
        var thrown = 0;
        while (true)
        {
            if (canThrow)
            {
                Throw();
                // A turn counts even when Throw dropped nothing, but not while canThrow is off.
                // With countThrow 3 the routine ends right after the third turn, without a last
                // wait.
                if (countThrow != Endless && ++thrown >= countThrow)
                    yield break;
            }
            yield return Wait.Seconds(timeDelay);
        }
    }

    private void Throw()
    {
        if (listItemCanDrop.Count == 0 || numItemCanDrop.min > numItemCanDrop.max)
            return;
        var count = numItemCanDrop.RandomIntBelowMax();
        if (count < 1)
            return;
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.throwItem);
        GamePlayManager.instance.itemManager.CreateItems(listItemCanDrop, count, Position);
    }
}
