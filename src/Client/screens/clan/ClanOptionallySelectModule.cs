using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Clan;

/// <summary>One alliance at a time, with whoever speaks for it. None comes first every time.</summary>
public sealed class ClanOptionallySelectModule : Component
{
    /// <param name="onClickDecideButton">Gets the code of the alliance that the player wants.</param>
    public void SetData(ClanBattleMasterVO clanBattle, Action<string> onClickDecideButton)
    {
        _onClickDecideButton = onClickDecideButton;
        _clanMasters = [.. clanBattle.clanMasters.OrderBy(static _ => App.Chance.Next())];
        // All are there when the player turns the pages.
        foreach (var clan in _clanMasters)
            SceneLoader.Instance.LoadAssetBundleAsync<object>(clan.select_asset_path, static _ => { });
    }

    public void ShowFirst() => SetCurrentClanInfo();

    public void Show(string clanCode)
    {
        _currentIndex = Math.Max(0, _clanMasters.FindIndex(clan => clan.code == clanCode));
        SetCurrentClanInfo();
    }

    /// <param name="num">So many pages on; below 0 back.</param>
    public void OnClickArrowButton(int num)
    {
        _currentIndex = (_currentIndex + num + _clanMasters.Count) % _clanMasters.Count;
        SetCurrentClanInfo();
    }

    public void OnClickDecideButton()
    {
        var clan = _clanMasters[_currentIndex];
        DialogManager.Open(
            YesNoDialog.Build(
                "同盟選択",
                $"所属する同盟を「{clan.name}」に決定します。\nよろしいですか？",
                () => _onClickDecideButton(clan.code),
                null,
                "決定",
                "戻る"
            )
        );
    }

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

    private List<ClanMasterVO> _clanMasters = [];
    private int _currentIndex;
    private Action<string> _onClickDecideButton = null!;

    private void SetCurrentClanInfo()
    {
        var clan = _clanMasters[_currentIndex];
        Node.Active = true;
        _clanInfo.Set(clan.code);
        _clanImage.Show(clan.select_asset_path, 464, 1);
        _force.DrawWhenLoaded(AssetBundlePaths.unit_bg_path + "unit_bg_" + clan.force_name);
        _emblem.DrawWhenLoaded(clan.icon_path);
        _clanNumText.Text = $"- {_currentIndex + 1}/{_clanMasters.Count} -";
        _clanSerif.Node.Active = !string.IsNullOrEmpty(clan.serif);
        _clanSerifText.Text = clan.serif;
        _clanSerif.Restart();
    }
}
