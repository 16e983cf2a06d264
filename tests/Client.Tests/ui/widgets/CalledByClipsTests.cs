/*
 * Plays small templates from the test's own content folder, whose clips call into components: one
 * passes a name to EventRegister's callback, the other makes PoemSound play an effect. The tests
 * listen to the callback, the sound player and the log.
 */
using Engine;
using Orvane.Core;
using Orvane.Sound;
using Orvane.Util;

namespace Client.Tests.ui.widgets;

public class CalledByClipsTests() : GameTest(Path.Combine(ContentFolders.Root, "tests", "Client.Tests", "ui", "widgets", "content"))
{
    [Fact]
    public void A_clip_tells_those_who_listen_that_it_has_ended()
    {
        var heard = new List<string>();
        var bell = Stage.Assets.Template("templates/Bell").Create();
        // The listener comes late, so the name it hears belongs to the following 0.3 seconds.
        Play(0.3);
        bell.Get<EventRegister>()!.callback = heard.Add;
        Play(0.3);
        Assert.Equal(["ring"], heard);
    }

    [Fact]
    public void A_poem_rings_at_its_marks_and_tells_of_a_sound_that_it_lacks()
    {
        var poem = Stage.Assets.Template("templates/poems/tide-table").Create();
        Play(0.7);
        Assert.False(SoundManager.Instance.sePlayer.IsPlaying("quill"));
        PlayUntil(() => SoundManager.Instance.sePlayer.IsPlaying("quill"), "a quill");
        // Checked before the wrong number is used, so the complaint expected below can only stem
        // from PlaySe(1).
        Assert.Empty(Logged);
        poem.Get<PoemSound>()!.PlaySe(1);
        Expect("リストに存在しない番号を指定しています");
    }
}
