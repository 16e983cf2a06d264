/*
 * Checks the sound effects and music of the game through the managers that the game itself uses,
 * without listening except in one test. Some tests register silent clips under names of their own,
 * play them and read the flags and volumes of what comes back. Others let a scene ask for real
 * music, which arrives only after some frames, so they wait before they judge. A last group reads
 * the content folder and compares the names written there with the files and fields that exist.
 * Time passes only when a test runs frames, which makes the order of plays, fades and waits part
 * of what is tested.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.RegularExpressions;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;

namespace Client.Tests.scene;

public partial class SoundTests : GameTest
{
    /// <summary>
    /// Two plays of one name follow each other with no frame between. By default the earlier one is
    /// stopped; with _firstNotePriority the later one is, and Play still returns an object for it,
    /// which is already stopped.
    /// </summary>
    [Fact]
    public void The_oldest_of_a_kind_yields_unless_the_first_has_priority()
    {
        var player = SoundManager.Instance.sePlayer;
        player.AddSoundData(new SEData("plain", Clip()));
        player.AddSoundData(new SEData("first", Clip()) { _firstNotePriority = true });

        var (old, next) = (player.Play("plain"), player.Play("plain"));
        var (kept, dropped) = (player.Play("first"), player.Play("first"));

        Assert.Equal((true, true), (old.isStop, next.isPlaying));
        Assert.Equal((true, true), (kept.isPlaying, dropped.isStop));
    }

    [Fact]
    public void With_all_sources_taken_the_less_important_yields()
    {
        // Fills every source with an effect of priority 10, each under its own name, so that no
        // two are of one kind and only priority can decide. Then 5 is refused, while 20 takes the
        // place of se0, which was started first.
        var player = SoundManager.Instance.sePlayer;
        for (int i = 0; i < player.audioSourceList.Count; i++)
        {
            player.AddSoundData(new SEData("se" + i, Clip()) { _priority = 10 });
            player.Play("se" + i);
        }
        player.AddSoundData(new SEData("faint", Clip()) { _priority = 5 });
        player.AddSoundData(new SEData("loud", Clip()) { _priority = 20 });

        Assert.True(player.Play("faint").isStop);
        Assert.True(player.Play("loud").isPlaying);
        Assert.False(player.IsPlaying("se0"));
    }

    /// <summary>
    /// A LoopEnd of zero would mean a piece with no loop, which falls silent when the file is over.
    /// </summary>
    [Fact]
    public void Every_piece_of_music_goes_on_until_it_is_stopped() =>
        Assert.All(Directory.GetFiles(Path.Combine(ContentFolders.Content, "sound", "music"), "*.ogg"), static file =>
            Assert.True(SoundClip.Open(file).LoopEnd > 0, $"{file} ends by itself.")
        );

    [Fact]
    public void Music_fades_follows_the_settings_and_stays_listed()
    {
        var player = SoundManager.Instance.bgmPlayer;
        player.AddSoundData(new BGMData("piece", Clip()));
        // A fade starts at volume 0 and not at the full volume, so this is read before the first
        // frame runs.
        var music = player.FadeIn("piece", 1);
        Assert.Equal(0, music.source!.Volume);
        Play(0.5);
        Assert.InRange(music.source.Volume, 0.13f, 0.18f);
        // Muting sets the volume to 0 but must not take the piece off the list: otherwise nothing
        // would be left to hear when the setting is turned back.
        Settings.Instance.volumes!.isMuteBGM = true;
        Frame();
        Assert.Equal((0, true), (music.source.Volume, player.IsPlaying("piece")));
        Settings.Instance.volumes.isMuteBGM = false;

        player.FadeOut("piece", 0.5f);
        // 0.6 seconds is just past the fade of 0.5, after which the piece must be stopped and its
        // name gone.
        Play(0.6);

        Assert.True(music.isStop);
        Assert.Equal("", player.playingBGMName);
    }

    [Fact]
    public void Music_that_fades_while_a_scene_is_built_does_not_break_off()
    {
        var player = SoundManager.Instance.bgmPlayer;
        player.AddSoundData(new BGMData("piece", Clip()));
        var music = player.Play("piece");
        player.FadeOut("piece", 0.2f);
        // One single frame of 0.3 seconds, longer than the whole fade of 0.2, stands for the pause
        // while a scene is built. The fade must not use it up at once; the ordinary frames of the
        // next 0.2 seconds end it.
        Frame(0.3);
        Assert.True(music.isPlaying);
        Play(0.2);
        Assert.True(music.isStop);
    }

    [Fact]
    public void A_third_piece_outlives_the_fades_of_those_before_it()
    {
        var player = SoundManager.Instance.bgmPlayer;
        // No frame runs inside the loop, so "first" is told to fade twice and "second" once, all
        // while "third" begins. After one second those fades of 0.5 are over, and their end must
        // not clear the source that "third" plays on.
        foreach (string name in new[] { "first", "second", "third" })
        {
            player.FadeOutAll(0.5f);
            player.AddSoundData(new BGMData(name, Clip()));
            player.Play(name);
        }
        Play(1);
        Assert.Equal("third", player.playingBGMName);
        Assert.NotNull(player.playingSoundList[0].source!.Clip);
    }

    [Fact]
    public void Of_two_paused_pieces_only_the_last_goes_on()
    {
        var player = SoundManager.Instance.bgmPlayer;
        player.AddSoundData(new BGMData("leaving", Clip()));
        player.AddSoundData(new BGMData("coming", Clip()));
        var (leaving, coming) = (player.Play("leaving"), player.Play("coming"));
        // Both pieces are playing when they are paused. Resuming both would let two pieces of
        // music sound together, so the earlier one stays paused.
        player.PauseAll();
        player.UnPauseAll();

        Assert.Equal((true, true), (leaving.isPause, coming.isPlaying));
    }

    [Fact]
    public void Pieces_are_found_by_the_names_of_the_rows()
    {
        SoundManager.Instance.LoadAndPlayBGM("bgm_world");
        // The clip is loaded over several frames, so the music can't be expected right after the
        // call. The stop below is checked with no frame between.
        PlayUntil(() => SoundManager.Instance.bgmPlayer.IsPlaying("bgm_world"), "the music");

        SoundManager.Instance.LoadAndPlayBGM("");

        Assert.False(SoundManager.Instance.bgmPlayer.IsPlaying("bgm_world"));
    }

    [Fact]
    public void The_title_is_heard()
    {
        TapStartSceneController.Load();
        // A short buffer, filled anew each time the condition is asked. This test mixes real
        // samples, since flags alone would not show that anything can be heard; a sample beyond
        // 0.01 either way counts as sound.
        var heard = new float[SoundClip.Rate / 50];
        PlayUntil(
            () =>
            {
                Stage.Sound.Mixer.Mix(heard);
                return heard.Any(static sample => Math.Abs(sample) > 0.01f);
            },
            "the title's music"
        );
    }

    [Fact]
    public void Music_that_comes_late_leaves_a_silent_scene_alone()
    {
        var scene = new Node("Scene").Add<AnyScene>();
        scene.SetBgmName("bgm_world");
        scene.PlayBGM();
        // The scene changes its mind while the first piece is still loading. When the load ends,
        // the piece must find that it is no longer wanted, so the list stays empty.
        scene.SetBgmName(SceneControllerBase.bgmNone);
        scene.PlayBGM();
        PlayUntil(static () => !SceneLoader.Instance.IsNowAssetsLoading, "the music's arrival");
        Assert.Empty(SoundManager.Instance.bgmPlayer.playingSoundList);
    }

    [Fact]
    public void Music_that_a_scene_was_left_too_soon_for_plays_in_the_next_one()
    {
        new Node("Left").Add<AnyScene>().PlayBGM();
        // The load is cancelled before any frame has run. The next scene asks for the same default
        // music, and must start a load of its own and not wait for the cancelled one.
        SceneLoader.Instance.CancelLoadingAsset();
        new Node("Next").Add<AnyScene>().PlayBGM();
        PlayUntil(static () => SoundManager.Instance.bgmPlayer.playingSoundList.Count == 1, "the music");
    }

    [Fact]
    public void A_scene_has_its_music_back_after_a_story_that_was_skipped_while_it_faded()
    {
        var scene = new Node("Scene").Add<AnyScene>();
        scene.PlayBGM();
        PlayUntil(static () => SoundManager.Instance.bgmPlayer.playingSoundList.Count == 1, "the music");
        SoundManager.Instance.bgmPlayer.FadeOutAll(1);
        Play(0.5);
        // Asked for again halfway through a fade of one second. The wait of another second below
        // goes past the end of that fade, so a piece that was merely left to fade would be gone by
        // then.
        scene.PlayBGM();
        PlayUntil(static () => !SceneLoader.Instance.IsNowAssetsLoading, "the music's arrival");
        Play(1);
        Assert.Single(SoundManager.Instance.bgmPlayer.playingSoundList);
    }

    /// <summary>
    /// Overrides nothing, so its music is what the base class names until SetBgmName is called.
    /// </summary>
    private sealed class AnyScene : SceneControllerBase;

    /// <summary>Rows, stories and code: whatever looks like the name of a sound must lead to a file.</summary>
    [Fact]
    public void Every_sound_that_the_content_names_has_a_file()
    {
        // The sound folder is left out, since its own lists name sounds without asking for them to
        // be played.
        var texts = Directory
            .EnumerateFiles(ContentFolders.Content, "*.json", SearchOption.AllDirectories)
            .Where(file => !file.Contains("/sound/"))
            .Select(File.ReadAllText);
        var names = texts.SelectMany(text => SoundName().Matches(text).Select(match => match.Groups[1].Value)).Distinct();

        // bgm_none and bgm_continued are orders to the scene and not pieces, so they have no file.
        Assert.DoesNotContain(names, name => name is not ("bgm_none" or "bgm_continued") && SoundNames.PathOf(name) is null);
    }

    /// <summary>One that no field asks for is never heard.</summary>
    [Fact]
    public void Every_sound_of_a_field_has_that_field()
    {
        // GetFields leaves out private fields of base classes, but every type of the assembly is
        // visited, so those turn up at the type that declares them.
        const BindingFlags all = BindingFlags.Static | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        using var names = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(ContentFolders.Content, "sound", "names.json")));
        var fields = typeof(SEData)
            .Assembly.GetTypes()
            .SelectMany(static type => type.GetFields(all))
            .Where(static field => typeof(SoundData).IsAssignableFrom(field.FieldType))
            .Select(static field => field.Name);

        // What remains after both subtractions is an entry that nothing can ask for. The names of
        // KIND are taken off too, because those sounds are found by enum member and not by field.
        Assert.Empty(
            names
                .RootElement.GetProperty("fields")
                .EnumerateObject()
                .Select(static entry => entry.Name)
                .Except(fields)
                .Except(Enum.GetNames<SharedSEContainer.KIND>())
        );
    }

    /// <summary>
    /// Takes quoted values and leaves out keys by looking for a colon behind the closing quote:
    /// "x": "se_a" yields se_a, while "se_a": 1 yields nothing. Group 1 is the name without its
    /// quotes.
    /// </summary>
    [GeneratedRegex("\"((?:bgm|se|jingle|cv)_[A-Za-z0-9_]+)\"(?!\\s*:)")]
    private static partial Regex SoundName();

    /// <summary>
    /// Silence, far longer than any test here plays, so that no clip ends by itself and is mistaken
    /// for one that was stopped.
    /// </summary>
    private static SoundClip Clip() => new("clip", new short[SoundClip.Rate * 2 * 10]);
}
