/*
 * Pages through the alliances of a war and gives the code of the chosen one to a callback once a
 * yes/no dialog is confirmed. SetData has to come first: it shuffles the list and starts loading
 * the pictures. ShowFirst, Show and the arrows then set or keep currentIndex and draw that page
 * through SetCurrentClanInfo. The derived class changes just the words of the dialog.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Clan;

/// <summary>One alliance at a time, with whoever speaks for it. None comes first every time.</summary>
public class ClanOptionallySelectModule : Component
{
    /// <param name="onClickDecideButton">Gets the code of the alliance that the player wants.</param>
    public void SetData(ClanBattleMasterVO clanBattle, Action<string> onClickDecideButton)
    {
        this.onClickDecideButton = onClickDecideButton;
        // Each alliance gets a random key and the list is sorted by it once, so the order differs
        // from one SetData to the next but holds while the player turns the pages.
        clanMasters = [.. clanBattle.clanMasters.OrderBy(static _ => App.Chance.Next())];
        // All are there when the player turns the pages.
        foreach (var clan in clanMasters)
            SceneLoader.Instance.LoadAssetBundleAsync<object>(clan.select_asset_path, static _ => { });
    }

    /// <summary>
    /// Draws the page at currentIndex, which is 0 until Show or an arrow moves it; the index is not
    /// reset here.
    /// </summary>
    public void ShowFirst() => SetCurrentClanInfo();

    public void Show(string clanCode)
    {
        // FindIndex gives -1 for an unknown code, which becomes 0: the first page is shown then.
        currentIndex = Math.Max(0, clanMasters.FindIndex(clan => clan.code == clanCode));
        SetCurrentClanInfo();
    }

    /// <param name="num">So many pages on; below 0 back.</param>
    public void OnClickArrowButton(int num)
    {
        // The count is added because % keeps the sign in C#. With 5 alliances, one back from index
        // 0 gives (0 - 1 + 5) % 5 = 4, the last page; one on from 4 gives 10 % 5... that is (4 + 1
        // + 5) % 5 = 0. The list must not be empty, and num not below minus its count.
        currentIndex = (currentIndex + num + clanMasters.Count) % clanMasters.Count;
        SetCurrentClanInfo();
    }

    public void OnClickDecideButton()
    {
        // Held in a local, so that the answer concerns the alliance named in the question,
        // whatever page currentIndex points to by then.
        var clan = clanMasters[currentIndex];
        DialogManager.Open(YesNoDialog.Build(Title, QuestionAbout(clan.name), () => onClickDecideButton(clan.code), null, "決定", "戻る"));
    }

    protected virtual string Title => "クラン選択";

    protected virtual string QuestionAbout(string clan) => $"所属するクランを「{clan}」に決定します。\nよろしいですか？";

    [Bound]
    private ClanImage _clanImage = null!;

    [Bound]
    private ClanInfo _clanInfo = null!;

    [Bound]
    private Image _force = null!,
        _emblem = null!;

    [Bound]
    private Animator _clanSerif = null!;

    [Bound]
    private Label _clanSerifText = null!,
        _clanNumText = null!;

    private List<ClanMasterVO> clanMasters = [];
    private int currentIndex;
    private Action<string> onClickDecideButton = null!;

    private void SetCurrentClanInfo()
    {
        var clan = clanMasters[currentIndex];
        Node.Active = true;
        _clanInfo.Set(clan.code);
        _clanImage.Show(clan.select_asset_path, 464, 1);
        _force.DrawWhenLoaded(AssetBundlePaths.unit_bg_path + "unit_bg_" + clan.force_name);
        _emblem.DrawWhenLoaded(clan.icon_path);
        _clanNumText.Text = $"- {currentIndex + 1}/{clanMasters.Count} -";
        // An alliance without words of its own has no speech bubble.
        _clanSerif.Node.Active = !string.IsNullOrEmpty(clan.serif);
        _clanSerifText.Text = clan.serif;
        // Started anew for each page, as the animator is shared by them all.
        _clanSerif.Restart();
    }
}

/// <summary>The same choice with another question. Nothing opens it; players see <see cref="ClanOptionallySelectModule"/>.</summary>
public sealed class ClanSelectModule : ClanOptionallySelectModule
{
    protected override string Title => "同盟選択";

    protected override string QuestionAbout(string clan) => $"所属する同盟を「{clan}」に決定します。\nよろしいですか？";
}
