/*
 * Leads the player through the choice as a chain of routines. Initialize starts LetChoose while
 * the war still allows a choice, otherwise LetDraw. LetChoose ends by uncovering the module, whose
 * decision goes to Join; LetDraw ends by setting waitRandomChoice, so that the next tap on the
 * front modal asks for an alliance. Both ways meet in Reveal, which shows the result and finally
 * calls closeCallback.
 */
using Orvane.Core;
using Orvane.Lib;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.Clan;

/// <summary>The player looks at the alliances and joins one. Whoever comes late is assigned with a tap.</summary>
public sealed class ClanOptionallySelectPlayer : ClanSelectPlayer
{
    public void Initialize(ClanBattleMasterVO clanBattle, Action closeCallback)
    {
        this.closeCallback = closeCallback;
        _clanSelectModule.SetData(clanBattle, Join);
        Go(clanBattle.isAbleSelect ? LetChoose : LetDraw);
    }

    public void OnClickFrontModal()
    {
        if (waitRandomChoice)
        {
            // Falls before the request goes out, so a second tap does not send another. A refusal
            // sets it again, and the player can tap once more.
            waitRandomChoice = false;
            App.proxy.clanProxy.Join(clan => Go(() => Reveal(clan, randomDecision)), refused: () => waitRandomChoice = true);
            return;
        }
        _ownerSerif.Tap();
    }

    private const string randomIn = "Clan_random_in";
    private const string randomDecision = "Clan_random_Decision";
    private const string choiceIn = "Clan_Choice_in";
    private const string choiceDecision = "Clan_Choice_Decision";
    private const string finalDecision = "Clan_Decision";

    private static readonly string[] firstSerif =
    [
        "主様にはこれから今回のクラン戦で所属する同盟を選んで頂きます。",
        "同盟戦開始から一定期間を過ぎると、ご自分で同盟を選ぶことができず、\nランダムで決定されますのでご注意下さい。",
    ];

    private const string lateSerif = "……今回は既に選択期間を過ぎてしまったようですね。\n主様の所属する同盟はランダムで決定されます。";
    private const string finishSerif = "主様のクランは「(clan)」に決まりました。\n同盟の仲間と共に高みを目指して頑張りましょう。";

    [Bound]
    private ClanOptionallySelectModule _clanSelectModule = null!;

    [Bound]
    private OwnerSerif _ownerSerif = null!;

    [Bound]
    private Node _frontModalGO = null!;

    private readonly SEData decideSE = new();
    private Action closeCallback = null!;

    /// <summary>The next tap asks for an alliance.</summary>
    private bool waitRandomChoice;

    private IEnumerator<Wait> LetChoose()
    {
        _clanSelectModule.ShowFirst();
        yield return StartRoutine(_ownerSerif.Say(firstSerif));
        _ownerSerif.Rest();
        yield return Play(choiceIn);
        // The modal covers the module until the entrance has been played; switched off earlier, it
        // would let the player decide during the animation.
        _frontModalGO.Active = false;
    }

    private IEnumerator<Wait> LetDraw()
    {
        yield return StartRoutine(_ownerSerif.Say([.. firstSerif, lateSerif]));
        yield return Play(randomIn);
        // Set last, so that taps during the speech and the animation still go to _ownerSerif.
        waitRandomChoice = true;
    }

    /// <summary>
    /// Shows the alliance that the answer names, not the code that was sent.
    /// </summary>
    private void Join(string clan) => App.proxy.clanProxy.SelectJoin(clan, joined => Go(() => Reveal(joined, choiceDecision)));

    private IEnumerator<Wait> Reveal(string clan, string decision)
    {
        SoundManager.Instance.PlaySE(decideSE);
        // After a draw the module has not been shown yet; this turns it on at the page of the new
        // alliance.
        _clanSelectModule.Show(clan);
        // Covers the module again, so that nothing more can be chosen and taps reach the closing
        // speech.
        _frontModalGO.Active = true;
        _ownerSerif.Clear();
        yield return Play(decision);
        yield return Play(finalDecision);
        yield return StartRoutine(_ownerSerif.Say(finishSerif));
        closeCallback();
    }
}
