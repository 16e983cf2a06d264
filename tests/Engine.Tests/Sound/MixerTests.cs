/*
 * Drives a Mixer directly, without a stage, and looks at the samples it gives out. Play sets up a
 * source at full volume and back at its beginning, and Mix then asks for a number of samples and
 * returns the left side. Ramp clips have a different value at each place in the short ranges
 * compared, so a value tells which sample was heard. Constant clips keep one level, so any change
 * comes from volume, fading or ducking.
 */
namespace Engine.Tests.Sound;

public class MixerTests
{
    [Fact]
    public void A_loop_goes_on_exactly_at_its_points()
    {
        var source = Play(Ramp(1000));
        (source.LoopStart, source.LoopEnd) = (100, 900);
        var heard = Mix(2000);

        Assert.Equal(Value(899), heard[899], 4);
        // The end point is not played itself: after 899 comes 100. One round is 800 samples long,
        // so the next jump falls on 1700.
        Assert.Equal(Value(100), heard[900], 4);
        Assert.Equal(Value(899), heard[1699], 4);
        Assert.Equal(Value(100), heard[1700], 4);
        Assert.True(source.IsPlaying);
    }

    /// <summary>The numbers come from the tags of files.</summary>
    [Theory]
    [InlineData(-1, 900, true)]
    [InlineData(900, 100, false)]
    [InlineData(100, 5000, false)]
    public void Loop_points_without_sense_harm_nobody(int start, int end, bool goesOn)
    {
        var source = Play(Ramp(1000));
        (source.LoopStart, source.LoopEnd) = (start, end);
        Mix(2000);
        // 2000 samples are twice the clip's length, so a source still plays only if the loop was
        // accepted. A start below zero is tolerated, but a reversed loop or one that ends beyond
        // the clip is not used.
        Assert.Equal(goesOn, source.IsPlaying);
    }

    [Fact]
    public void A_clip_ends_and_then_is_silent()
    {
        var source = Play(Ramp(500));
        var heard = Mix(1000);

        Assert.Equal(Value(499), heard[499], 4);
        Assert.All(heard[500..], sample => Assert.Equal(0, sample));
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_held_source_keeps_its_place_and_its_seat()
    {
        var source = Play(Ramp(5000));
        Mix(100);
        source.Pitch = 0;
        Mix(1000);

        // A pitch of 0 stops the advance after the first 100 samples without ending the source.
        Assert.Equal((100, true), (source.TimeSamples, source.IsPlaying));
    }

    [Fact]
    public void While_the_program_is_away_music_waits_and_other_sounds_are_dropped()
    {
        var source = Play(Constant(5000));
        Mix(100);
        mixer.IsHeld = true;
        Mix(100);
        // The place is read only after one block under the hold, and silence is demanded from then
        // on.
        int place = source.TimeSamples;
        Assert.All(Mix(1000), static sample => Assert.Equal(0, sample));
        var (effect, music) = (mixer.CreateSource(), mixer.CreateSource());
        (effect.Clip, music.Clip, music.IsMusic) = (Constant(5000), Constant(5000), true);
        effect.Play();
        music.Play();
        // Of the sources started during the hold, only the music counts as playing. The one that
        // played before keeps its place and later goes on from there.
        Assert.Equal((place, false, true), (source.TimeSamples, effect.IsPlaying, music.IsPlaying));

        mixer.IsHeld = false;
        Assert.NotEqual(0, Mix(500)[^1]);
        Assert.Equal(place + 500, source.TimeSamples);
    }

    [Fact]
    public void Stopping_and_new_volumes_do_not_click()
    {
        var source = Play(Constant(5000));
        var heard = Mix(480).ToList();
        source.Volume = 0.2f;
        heard.AddRange(Mix(480));
        source.Stop();
        heard.AddRange(Mix(480));

        for (int i = 1; i < heard.Count; i++)
            Assert.True(Math.Abs(heard[i] - heard[i - 1]) < 0.01, $"{heard[i - 1]} jumps to {heard[i]} at {i}");
        Assert.Equal(0, heard[^1], 4);
    }

    [Fact]
    public void Music_steps_back_for_what_rings_over_it()
    {
        var music = Play(Constant(100_000));
        music.IsMusic = true;
        var bell = mixer.CreateSource();
        (bell.Clip, bell.Volume, bell.LowersMusic) = (new SoundClip("bell", new short[20_000]), 1, true);
        bell.Play();

        for (int i = 0; i < 20; i++)
            Mix(480);
        // The music's level of 0.5 has sunk to about 35 percent: 0.5 * 0.35 = 0.175.
        Assert.InRange(Mix(480)[479], 0.17f, 0.18f);
        for (int i = 0; i < 60; i++)
            Mix(480);
        Assert.Equal(0.5f, Mix(480)[479], 3);
    }

    [Fact]
    public void Music_that_is_decoded_while_it_plays_is_there_to_its_end()
    {
        var source = Play(SoundClip.Open(TestFiles.Music));
        bool isHeard = SpinWait.SpinUntil(
            () =>
            {
                // Each try goes back to one second before the end, as the mixing moves the place
                // on. Until the decoder has come that far, the tries may hear nothing.
                source.TimeSamples = source.Clip!.Length - SoundClip.Rate;
                return Mix(480).Any(static sample => Math.Abs(sample) > 0.001f);
            },
            TimeSpan.FromSeconds(30)
        );
        Assert.True(isHeard);
    }

    private readonly Mixer mixer = new();

    private AudioSource Play(SoundClip clip)
    {
        var source = mixer.CreateSource();
        source.Clip = clip;
        source.Volume = 1;
        source.Play();
        // The volume is there from the second block on.
        Mix(1);
        // The warming-up block has moved the source on, so it is set back to let the tests count
        // from sample 0.
        source.TimeSamples = 0;
        return source;
    }

    /// <summary>The left side of the next samples.</summary>
    private float[] Mix(int samples)
    {
        var block = new float[samples * 2];
        mixer.Mix(block);
        // The block holds left and right in turn, so the even places are the left side.
        return [.. block.Where((_, i) => i % 2 == 0)];
    }

    /// <summary>
    /// Both sides of sample n get n * 16. This fits a short up to sample 2047; a longer ramp wraps
    /// around, so its values can't be compared with Value.
    /// </summary>
    private static SoundClip Ramp(int length) => new("ramp", [.. Enumerable.Range(0, length * 2).Select(i => (short)(i / 2 * 16))]);

    /// <summary>
    /// 16384 of 32768 is heard as 0.5 at full volume.
    /// </summary>
    private static SoundClip Constant(int length) => new("constant", [.. Enumerable.Repeat((short)16384, length * 2)]);

    private static float Value(int sample) => sample * 16 / 32768f;
}
