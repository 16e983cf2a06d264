/*
 * Checks the detail page of a fighter, which shows his clothes and recorded lines and locks both
 * by affection. The page is opened alone as a dialog, without the book around it, and driven
 * through its click methods after SetData has chosen the fighter. One test looks only at the
 * master data behind the lines.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Book;

namespace Client.Tests.book;

public class UnitDetailInfoTests : GameTest
{
    /// <summary>With an affection of 7 only the first of his breaks is open.</summary>
    [Fact]
    public void Clothes_and_lines_open_with_affection()
    {
        SampleGame.LogIn();
        var unit = UnitVO.FindByCode("code_unit_3101_01")!;
        unit.grade = 7;
        var lines = MasterVO.Instance.voice_masters.FindAll(voice =>
            voice.unit_code == unit.unit_code && voice.is_book_play && !voice.is_transform && !string.IsNullOrEmpty(voice.number)
        );
        var last = lines[^1];
        int required = last.required_grade;
        // At affection 7 a line that asks for 20 is locked. The master row is shared by everything
        // that reads the masters, so its old value is kept and put back at the end.
        last.required_grade = 20;
        var view = Dialogs.New<UnitDetailInfo>(SceneLoader.Instance.mainContentGO);
        view.Initialize(onClickCursor: null, onClickClose: null);

        view.SetData(unit.unit_code);
        Play(0.5);

        Assert.False(IsShown("LeftArrowGO"));
        // True means that the lock is shown: at affection 7 three of the five clothes are locked
        // and two are open.
        Assert.Equal(
            [true, true, true, false, false],
            view.Node.GetAllBelow<VersionButton>().Select(static clothes => clothes.Node.Find("LockObject")!.Active)
        );
        view.OnClickChangeUnitVersion(2);
        Assert.Equal("親愛度10でダブルブレイク", Find("UsualText").Get<Label>()!.Text);

        Assert.Equal("ボイス 1 再生", Title);
        // The lines form a ring. One step back from the first leads to the last, which is the
        // locked one, so its button is off; one step forward leads to the first again.
        view.OnClickVoiceArrowButton(-1);
        Assert.Equal($"ボイス {lines.Count} 再生", Title);
        Assert.False(Find("VoiceTitleBase").Get<Button>()!.Interactable);
        view.OnClickVoiceArrowButton(1);
        Assert.Equal("ボイス 1 再生", Title);
        last.required_grade = required;
    }

    [Fact]
    public void Each_recording_of_a_fighter_is_heard_once()
    {
        SampleGame.LogIn();
        var lines = MasterVO.Instance.voice_masters.FindAll(static voice => voice.is_book_play);
        Assert.All(lines.GroupBy(static voice => (voice.unit_code, voice.is_transform)), static own =>
        {
            var recordings = own.Select(static voice => SoundNames.FileOf(Path.GetFileName(voice.voice_path))).ToList();
            // Distinct keeps the first of each name in order, so any repetition makes the lists
            // differ: a, b, a becomes a, b.
            Assert.Equal(recordings.Distinct(), recordings);
        });
    }

    [Fact]
    public void A_line_that_comes_after_the_player_has_gone_on_stays_unsaid()
    {
        SampleGame.LogIn();
        var view = Dialogs.New<UnitDetailInfo>(SceneLoader.Instance.mainContentGO);
        view.Initialize(onClickCursor: null, onClickClose: null);
        view.SetData("code_unit_3101_01");
        var voices = SoundManager.Instance.voicePlayer;

        view.OnClickVoiceButton();
        // Follows with no frame in between, so the first voice is still on its way when the page
        // moves to the next line.
        view.OnClickVoiceArrowButton(1);
        Play(1);
        Assert.Empty(voices.playingSoundList);

        // Shows that the silence above came from moving on and not from a player that makes no
        // sound.
        view.OnClickVoiceButton();
        PlayUntil(() => voices.playingSoundList.Count > 0, "the next line");
    }

    private string Title => Find("VoiceTitle").Get<Label>()!.Text;
}
