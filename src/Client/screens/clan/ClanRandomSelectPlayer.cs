/*
 * Plays the drawing of lots from the first animation to the closing. LetDraw introduces it and
 * then uncovers the cards. A card that comes to lie in the frame calls Join, which asks for an
 * alliance; the answer starts AfterChoice, which shows it and ends with closeCallback. PlayWith
 * serves both routines by playing an animation with sounds at set points.
 */
using Orvane.Core;
using Orvane.Lib;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Clan;

/// <summary>An alliance by lot: the player lays one of the cards into the frame. They are all alike, the server decides.</summary>
public sealed class ClanRandomSelectPlayer : ClanSelectPlayer
{
    public void Initialize(ClanBattleMasterVO clanBattle, Action closeCallback)
    {
        this.closeCallback = closeCallback;
        _clanSelectModule.SetData(clanBattle, Join);
        Go(LetDraw);
    }

    public void OnClickFrontModal() => _ownerSerif.Tap();

    private const string firstIn = "Card_Select_in";
    private const string randomIn = "Clan_Select_Random_in";
    private const string randomSelect = "Clan_Select_Random";
    private const string randomOut = "Clan_Select_Random_out";
    private const int iconSize = 400;

    private const string firstSerif = "主様、今回も同盟戦が始まります。\n主様の同盟を選択しますので、お好きなカードを選んでください。";
    private const string finishSerif = "主様の同盟は『(clan)』です。\n私も全力でお手伝いします。がんばってくださいね！";

    [Bound]
    private OwnerSerif _ownerSerif = null!;

    [Bound]
    private ClanRandomSelectModule _clanSelectModule = null!;

    [Bound]
    private Node _frontModalGO = null!;

    [Bound]
    private ClanImage _clanImage = null!;

    private readonly SEData gachaAppearSE = new();
    private readonly SEData speedTicketSE = new();
    private readonly SEData jinGachaAppearSE = new();
    private Action closeCallback = null!;

    private IEnumerator<Wait> LetDraw()
    {
        yield return Play(firstIn);
        yield return StartRoutine(_ownerSerif.Say(firstSerif));
        _ownerSerif.Rest();
        yield return StartRoutine(PlayWith(randomIn, (0.95f, gachaAppearSE)));
        // Until here the modal keeps the cards out of reach and passes taps to the speaker.
        _frontModalGO.Active = false;
    }

    /// <summary>
    /// The card is not part of the request. It is needed for a refusal, when its PutBack returns it
    /// to its row and lets it be dragged again.
    /// </summary>
    private void Join(ClanRandomSelectCard card) => App.proxy.clanProxy.Join(clan => Go(() => AfterChoice(clan)), refused: card.PutBack);

    private IEnumerator<Wait> AfterChoice(string clan)
    {
        // A code that is not among the masters leaves the picture as it is, and the sequence goes
        // on to closeCallback all the same.
        if (MasterVO.Instance.ClanMasterDic.Find(clan) is { } joined)
            _clanImage.Show(joined.select_asset_path, iconSize, 1);
        _clanSelectModule.Node.Active = false;
        // Takes the taps again, which the speech below needs.
        _frontModalGO.Active = true;
        _ownerSerif.Clear();
        yield return StartRoutine(PlayWith(randomSelect, (0.33f, speedTicketSE), (0.66f, jinGachaAppearSE)));
        yield return StartRoutine(_ownerSerif.Say(finishSerif));
        yield return Play(randomOut);
        closeCallback();
    }

    /// <param name="sounds">Each comes after its share of the state.</param>
    private IEnumerator<Wait> PlayWith(string state, params (float Time, SEData Sound)[] sounds)
    {
        BaseAnimator.Play(state);
        // The sounds are waited for one after the other, so their times must ascend. With 0.33 and
        // 0.66 the first comes after a third of the state and the second after two thirds; in the
        // reverse order both would come at about 0.66.
        foreach (var (time, sound) in sounds)
        {
            yield return Wait.Until(() => BaseAnimator.NormalizedTime > time);
            SoundManager.Instance.PlaySE(sound);
        }
        // Waits for the rest of the state, so the caller goes on when the animation is over and
        // not with the last sound.
        yield return WaitForAnimation.Of(BaseAnimator);
    }
}
