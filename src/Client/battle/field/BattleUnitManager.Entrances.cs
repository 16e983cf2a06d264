using System.Numerics;
using Orvane.Core;
using Orvane.Core.AssetBundle;

namespace Orvane.Battle.Unit;

// Other ways onto the field and off it, for all parties at once. Nothing calls them; players see the parties run.
public sealed partial class BattleUnitManager
{
    /// <summary>The parties slide off the field to the right, a step with each frame.</summary>
    /// <param name="sPos">Where they stand.</param>
    public IEnumerator<Wait> UnitOutMove(Vector2 sPos)
    {
        const int steps = 24;
        for (int step = 0; step < steps; step++)
        {
            PlaceParties(sPos + new Vector2(step * slide, 0));
            yield return Wait.Frame;
        }
    }

    /// <summary>Whoever lives slides in from the left.</summary>
    /// <param name="sPos">Where the parties will stand.</param>
    public IEnumerator<Wait> UnitInMove(Vector2 sPos)
    {
        const int steps = 10;
        ShowLivingUnits();
        for (int left = steps; left > 0; left--)
        {
            PlaceParties(sPos - new Vector2(left * slide, 0));
            yield return Wait.Frame;
        }
        PlaceParties(sPos);
    }

    /// <summary>Whether all have run their way onto the field, or off it.</summary>
    public bool CheckFinishAnim() => playerBattleUnitList.TrueForAll(static view => view.Root.Get<Animator>()!.IsFinished);

    /// <summary>Says the next of some lines, for trying out how voices sound over a battle.</summary>
    public void PlayDummyVoice()
    {
        dummyvoicenum = (dummyvoicenum + 1) % _dummyVoices.Length;
        SoundManager.Instance.PlayVoice(AssetBundlePaths.voice_path + _dummyVoices[dummyvoicenum]);
    }

    [Bound]
    private string[] _dummyVoices = null!;

    /// <summary>Units of the stage in a frame.</summary>
    private const float slide = 50;

    private int dummyvoicenum;

    private void PlaceParties(Vector2 place)
    {
        foreach (var party in _playerPartys)
            party.Position = place;
    }
}
