namespace Scenes.GachaResult;

// Somebody who was known already has learnt something: two marks take turns and tell what.
public sealed partial class FooterGachaRewardListItem
{
    public const float LV_UP_WAIT_TIME = 2;
    public const float LV_UP_FADE_FRAME = 60;

    protected override void OnEnabled()
    {
        // Before it is filled there is nothing to tell.
        if (reward is null)
            return;
        _heartGO.Active = _fcLevelUpGO.Active = false;
        _marks.Opacity = 1;
        if (!isNew && _unitIcon.Node.Active)
            StartRoutine(TakeTurns());
    }

    /// <summary>They lie over the ring of the chosen one, and are seen with the open card.</summary>
    [Bound]
    private Node _marks = null!;

    /// <summary>The sign for the fighter's skills.</summary>
    [Bound]
    private Node _heartGO = null!;

    /// <summary>The sign for the fighter's special skill.</summary>
    [Bound]
    private Node _fcLevelUpGO = null!;

    private IEnumerator<Wait> TakeTurns()
    {
        if (skillLvMax || fcLvMax)
        {
            (_heartGO.Active, _fcLevelUpGO.Active) = (!skillLvMax, !fcLvMax);
            yield break;
        }
        _heartGO.Active = true;
        yield return Wait.Seconds(LV_UP_WAIT_TIME);
        while (true)
        {
            yield return Wait.Seconds(LV_UP_WAIT_TIME);
            for (float left = LV_UP_FADE_FRAME; left > 0; left--)
            {
                _marks.Opacity = left / LV_UP_FADE_FRAME;
                yield return Wait.Frame;
            }
            _marks.Opacity = 0;
            (_heartGO.Active, _fcLevelUpGO.Active) = (_fcLevelUpGO.Active, _heartGO.Active);
            for (float come = 0; come < LV_UP_FADE_FRAME; come++)
            {
                _marks.Opacity = come / LV_UP_FADE_FRAME;
                yield return Wait.Frame;
            }
            _marks.Opacity = 1;
        }
    }
}
