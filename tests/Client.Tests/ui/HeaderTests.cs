/*
 * Checks the header with the player's stamina, money, rank and name, and the ways that lead from
 * its menu. The constructor fills the header from App.core.playerVO; tests then change that object
 * or the shared rules, let a frame pass or call a click handler, and read the labels by name.
 * Messages that refuse something are read from the node UsualText.
 */
using Client.Tests.scene;
using Engine;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.ui;

public class HeaderTests : SceneTest
{
    public HeaderTests()
    {
        Menu.Initialize(App.core.playerVO);
        Play(0.1);
    }

    [Theory]
    [InlineData(0, "{0}/{1}")]
    [InlineData(1, "<color=#C73C37>{0}</color>/{1}")]
    [InlineData(2, "<color=#d9153a>{0}</color>/{1}")]
    public void Stamina_turns_red_where_it_no_longer_grows(int limits, string text)
    {
        var player = App.core.playerVO;
        // The rows stand for one below the player's own maximum, exactly at it, and at the game's
        // overall cap. Reaching the maximum already changes the colour, and the cap has a red of
        // its own.
        player.ap = limits switch
        {
            0 => player.max_ap - 1,
            1 => player.max_ap,
            _ => App.core.gameInfoVO.max_ap,
        };
        Frame();
        Assert.Equal(string.Format(text, player.ap, player.max_ap), Find("Stamina").Find("Amount")!.Get<Label>()!.Text);
    }

    [Fact]
    public void It_follows_what_the_player_has()
    {
        App.core.playerVO.money = 1_234_567;
        Frame();
        Assert.Equal("1,234,567", Find("Coins").Find("Amount")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Nothing_is_missing_for_a_rank_that_is_still_to_be_celebrated()
    {
        var player = App.core.playerVO;
        player.rank = 3;
        // The experience is 77 past what rank 4 needs while the rank is still 3. What is left to
        // the next rank would be negative, and the label must show 0 instead.
        player.rank_exp = PlayerRankMasterVO.RequiredRankExpFor(4) + 77;
        Frame();
        Assert.Equal("0", Find("LeftText").Get<Label>()!.Text);
    }

    // Labels read tags in their text, and a player may call himself like one.
    [Fact]
    public void It_shows_the_name_as_it_was_typed()
    {
        App.core.playerVO.name = "<b>abcde";
        Menu.Initialize(App.core.playerVO);
        Frame();
        var name = Find("PlayerName").Get<Label>()!;
        // Plain has to be set as well as the text being unchanged, since the label would otherwise
        // read the typed tag as formatting.
        Assert.Equal(("<b>abcde", true), (name.Text, name.Plain));
    }

    [Fact]
    public void Stamina_that_would_pass_the_cap_is_not_sold()
    {
        var rules = App.core.gameInfoVO;
        // One purchase adds paid_ap, which from here would end at max_ap + 1. That single point
        // too much is enough for the refusal, and no dialog may open.
        App.core.playerVO.ap = rules.max_ap - rules.paid_ap + 1;
        Menu.OnClickActionPointConfirmButton();
        Assert.Equal($"おにぎりの上限{rules.max_ap}を超えてしまうため回復できません。", Find("UsualText").Get<Label>()!.Text);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Theory]
    [InlineData(3, 120, "00:02:00", "00:12:00")]
    [InlineData(0, 120, "00:00:00", "00:00:00")]
    [InlineData(300, 300, "00:05:00", "01:00:00")]
    public void It_tells_when_stamina_comes_back(int missing, int secondsToNext, string next, string full)
    {
        var player = App.core.playerVO;
        App.core.gameInfoVO.recover_ap_interval_seconds = 300;
        player.ap = player.max_ap - missing;
        // This is when the next point comes; the others follow at intervals of 300 seconds. With 3
        // missing and 120 seconds to go, all are back after 120 + 2 * 300 = 720 seconds, or 12
        // minutes. With none missing both times are zero, whatever is set here.
        player.nextApRecoveryAt = App.Now.AddSeconds(secondsToNext);
        Menu.OnClickApInfoButton();
        Assert.Equal((next, full), (Find("NextApTimeText").Get<Label>()!.Text, Find("FullApTimeText").Get<Label>()!.Text));
    }

    [Fact]
    public void Its_menu_leads_to_the_settings_whose_volumes_come_back_unless_they_are_kept()
    {
        var settings = Settings.Instance;
        settings.volumes!.bgm = 0.7f;
        ChangeMusic(0.1f);
        // Moving the slider changes the settings at once, before anything is confirmed. Cancelling
        // therefore has to put the earlier 0.7 back.
        Assert.Equal(0.1f, settings.volumes!.bgm);
        Tap("CancelButton");
        Assert.Equal(0.7f, settings.volumes!.bgm);
        Play(0.5);

        ChangeMusic(0.2f);
        Tap("SubmitButton");
        Play(0.5);
        Assert.Equal((0.2f, false), (settings.volumes!.bgm, DialogManager.isOpenAnyDialog));
    }

    [Fact]
    public void Nothing_below_the_settings_answers_while_they_are_open()
    {
        var screen = new Node("Screen").Add<ScreenBase>();
        new Node("Page", screen.Node);
        ScreenManager.Open(screen, backModal: true);
        Menu.OnClickMenuButton();
        Play(0.5);
        Tap("SettingButton");
        Play(0.6);
        // The tap is aimed at a place and not at a node, so whatever lies on top there receives
        // it. It may close the settings, but the screen below has to stay open.
        Tap(Find("Btn_Back").StagePosition);
        Play(0.5);
        Assert.True(ScreenManager.isOpenAnyScreen);
        Assert.False(IsShown("SettingDialog(Clone)"));
    }

    [Fact]
    public void Who_looks_for_raids_too_early_stays_where_he_is()
    {
        App.core.playerVO.quests.Clear();
        ScreenManager.Open(new Node("Screen").Add<ScreenBase>());
        Menu.OpenRaidMatchingListScreen();
        Assert.True(ScreenManager.isOpenAnyScreen);
        Assert.Equal(TutorialDatas.TUTORIAL_SHORTMESSAGE_RAID, Find("UsualText").Get<Label>()!.Text);
    }

    [Fact]
    public void The_menu_stays_open_while_there_is_no_war_to_go_to()
    {
        // The master data is shared through its Instance, so the events are kept here and put back
        // before the assert, which would otherwise leave the list empty when it fails.
        var events = MasterVO.Instance.event_masters;
        MasterVO.Instance.event_masters = [];
        Menu.OnClickMenuButton();
        Play(0.5);
        Tap("MageButton");
        Play(0.5);
        MasterVO.Instance.event_masters = events;
        Assert.Equal((true, "同盟戦は現在開催されていません"), (IsShown("ShortcutDialog(Clone)"), Find("UsualText").Get<Label>()!.Text));
    }

    [Fact]
    public void A_lesson_points_at_its_way_out_of_the_menu_and_the_tap_takes_it()
    {
        TutorialPlayer.instance.playingKind = TutorialDatas.KIND.WEAPON_POWERUP;
        Menu.OnClickMenuButton();
        Play(0.5);
        Assert.True(TutorialPlayer.instance.isModalActive);
        Tap("SettingButton");
        // A tap outside the light must neither open the settings nor end the light; the lit button
        // takes it away and closes the menu.
        Assert.True(TutorialPlayer.instance.isModalActive);
        Tap("Wepon");
        Play(0.5);
        Assert.Equal((false, false), (TutorialPlayer.instance.isModalActive, IsShown("ShortcutDialog(Clone)")));
        TutorialPlayer.instance.playingKind = TutorialDatas.KIND.NONE;
    }

    [Fact]
    public void The_contact_form_gets_the_players_name_escaped()
    {
        App.core.playerVO.name = "灯 守&os=";
        App.core.playerVO.vask_id = "77";
        // The name holds a space, & and =. Unescaped, its end would read as another parameter
        // named os; escaped, it arrives as %20, %26 and %3D within user_name.
        Assert.StartsWith(
            PublisherPages.ContactForm
                + "?title_code=luminart&user_id=1&m_user_id=77&user_name=%E7%81%AF%20%E5%AE%88%26os%3D&os=Android&os_version=",
            PublisherPages.ContactAddress()
        );
        Assert.Contains(
            "?title_code=luminart&category=1&user_id=1&user_name=",
            PublisherPages.ContactAddress(PublisherPages.ContactFrom.Review)
        );
        Assert.Contains("?title_code=luminart&user_id=1&user_name=", PublisherPages.ContactAddress(PublisherPages.ContactFrom.Title));
    }

    private static GlobalMenu Menu => Loader.globalMenu;

    /// <summary>
    /// Leaves the settings open with the new volume not yet confirmed, so that the caller can
    /// choose between CancelButton and SubmitButton.
    /// </summary>
    private void ChangeMusic(float volume)
    {
        Menu.OnClickMenuButton();
        Play(0.5);
        Tap("SettingButton");
        Play(0.6);
        Find("BgmVolumeSlider").Get<Slider>()!.Value = volume;
    }
}
