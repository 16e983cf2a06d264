/*
 * Checks which notes are planned when the player leaves the game, and that the desktop's notifier
 * shows, holds back and removes them. For the planning the test class is itself the INotifier: it
 * installs itself in the constructor, collects what is sent in a list, and steps down in Leave.
 * The last two tests use a real DesktopNotifier instead, with shell scripts that write to files in
 * place of the desktop's programs. They run in real time and are skipped on Windows.
 */
using LocalServer.Tests;
using Orvane.Core;
using Orvane.Tools;
using Orvane.Util;
using Orvane.VO;

namespace Client.Tests.app;

public sealed class NotificationTests : GameTest, INotifier
{
    public NotificationTests()
    {
        SampleGame.LogIn();
        LocalNotificationManager.Notifier = this;
    }

    [Fact]
    public void Whoever_leaves_is_told_when_stamina_is_full_and_trainings_are_over()
    {
        var player = App.core.playerVO;
        // Five points are missing and one returns every 300 seconds, so the note is due after 5 ×
        // 300 = 1500 seconds.
        player.ap = player.max_ap - 5;
        App.core.gameInfoVO.recover_ap_interval_seconds = 300;
        // 30 and 90 minutes give 1800 and 5400 seconds, expected in order of time and not of the
        // list. The training that is already over gives no note.
        player.progress_training_camp_parties = [Training(minutes: 90), Training(minutes: 30), Training(minutes: -1)];
        Stage.Pause(true);
        Assert.Equal([1500, 1800, 5400], planned.Select(note => note.Seconds));
        Assert.Equal("おにぎりが全回復しました", planned[0].Text);

        // Who goes from there for good is not told twice; who comes back, not at all.
        LocalNotificationManager.Plan();
        Assert.Equal(3, planned.Count);
        Stage.Pause(false);
        Assert.Empty(planned);
    }

    [Fact]
    public void Whoever_has_everything_is_told_nothing()
    {
        var player = App.core.playerVO;
        player.ap = player.max_ap;
        player.progress_training_camp_parties = [];
        Stage.Pause(true);
        Assert.Empty(planned);
    }

    /// <summary>He has been deleted at the title, or another account was taken over there.</summary>
    [Fact]
    public void Nobody_is_told_of_a_player_whom_the_device_has_given_up()
    {
        // With no stamina left a note would be due, so an empty list can only come from the
        // account that was given up.
        App.core.playerVO.ap = 0;
        LoginID.Instance.ChangeTo("");
        Stage.Pause(true);
        Assert.Empty(planned);
    }

    [Fact]
    public void A_note_comes_in_its_time_without_the_game_unless_it_was_taken_back()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows has no shell that could wait.");
        // The shell that holds a note back waits in real time, so the game's clock has to run with
        // it.
        App.Clock = TimeProvider.System;
        string folder = Directory.CreateTempSubdirectory("notes").FullName;
        // For sh -c the argument after the script is $0, so this path is the file written to.
        // Title and text arrive as "$@", and each is written with a bar behind it.
        string shown = Path.Combine(folder, "shown");
        // In place of the desktop's own program: it writes down what it is told to show.
        var desktop = new DesktopNotifier(Path.Combine(folder, "waiting"), "sh", "-c", "printf '%s|' \"$@\" >> \"$0\"", shown);
        desktop.Send(2, "taken back", 3);
        desktop.Cancel(2);
        // After the moment at which the other would have come.
        desktop.Send(1, "It's \"$(full)\"", 4);
        SpinWait.SpinUntil(() => File.Exists(shown) && File.ReadAllText(shown).EndsWith('|'), TestServer.LongestWait);
        // Quotes and $(full) must arrive as they were sent: no shell on the way may expand them.
        Assert.Equal("ルミナート|It's \"$(full)\"|", File.ReadAllText(shown));
        // Neither the note taken back nor the one shown may leave anything in the waiting folder.
        Assert.Empty(Directory.GetFiles(Path.Combine(folder, "waiting")));
        Directory.Delete(folder, recursive: true);
    }

    /// <param name="knowsNumbers">An older command shows nothing when it is asked for a note's number.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_shown_note_is_taken_away_where_the_desktop_gives_it_a_number(bool knowsNumbers)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Windows has no shell that could wait.");
        App.Clock = TimeProvider.System;
        string folder = Directory.CreateTempSubdirectory("notes").FullName;
        // In this order: the program that shows a note, what it was told to show, and the number
        // it was told to close.
        string[] files = [.. new[] { "show", "shown", "closed" }.Select(name => Path.Combine(folder, name))];
        // The newer command prints 42 and drops the option, so that title and text alone are
        // written down. The older one ends before it writes anything, so the notifier has to call
        // it again without the option; the text is the same in both cases.
        string answer = knowsNumbers ? "echo 42; shift" : "exit 1";
        File.WriteAllText(files[0], $"#!/bin/sh\nif [ \"$1\" = --print-id ]; then {answer}; fi\nprintf '%s|' \"$@\" >>'{files[1]}'\n");
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(files[0], UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        // Closing is a command whose last argument is completed with the note's number. The script
        // receives it as $0 and writes it down, so number 42 leaves "uint32:42".
        var desktop = new DesktopNotifier(Path.Combine(folder, "waiting"), files[0])
        {
            NumbersFolder = Path.Combine(folder, "numbers"),
            Closing = ["sh", "-c", $"printf %s \"$0\" >'{files[2]}'", "uint32:"],
        };
        desktop.Send(1, "おにぎり", 0);
        SpinWait.SpinUntil(() => File.Exists(files[1]) && File.ReadAllText(files[1]).EndsWith('|'), TestServer.LongestWait);
        Assert.Equal("ルミナート|おにぎり|", File.ReadAllText(files[1]));
        // A number's file can be there before anything is in it, hence the check of its length.
        // Where no number is given, the condition holds as soon as no such file is found.
        SpinWait.SpinUntil(() => Numbers() is [{ Length: > 0 }] == knowsNumbers, TestServer.LongestWait);

        desktop.Clear(1);
        if (knowsNumbers)
            SpinWait.SpinUntil(() => File.Exists(files[2]) && File.ReadAllText(files[2]).Length > 0, TestServer.LongestWait);
        // Without a number nothing can be closed, so the closing command must not run and its file
        // must not exist.
        Assert.Equal(knowsNumbers ? "uint32:42" : null, File.Exists(files[2]) ? File.ReadAllText(files[2]) : null);
        Assert.Empty(Numbers());
        Directory.Delete(folder, recursive: true);

        string[] Numbers() => [.. Directory.GetFiles(Path.Combine(folder, "numbers")).Select(File.ReadAllText)];
    }

    void INotifier.Send(int id, string text, int delaySeconds) => planned.Add((text, delaySeconds));

    /// <summary>
    /// Empties the whole list whatever the number. Planning therefore has to cancel before it sends
    /// its first note, or the tests would miss notes.
    /// </summary>
    void INotifier.Cancel(int id) => planned.Clear();

    void INotifier.Clear(int id) { }

    /// <summary>
    /// The notifier is static and would otherwise go on pointing at a test that is over.
    /// </summary>
    protected override void Leave() => LocalNotificationManager.Notifier = null;

    /// <summary>
    /// Set up before the constructor's body runs, so the list exists by the time this object is
    /// made the notifier.
    /// </summary>
    private readonly List<(string Text, int Seconds)> planned = [];

    /// <summary>
    /// A running training that ends the given minutes from now, or has ended if they are negative.
    /// The text keeps whole seconds only; the added second makes up for the fraction cut off, so
    /// that the end never falls earlier than asked.
    /// </summary>
    private static TrainingCampPartyVO Training(int minutes) =>
        new()
        {
            status = (int)TrainingCampPartyVO.STATUS.RUNNING,
            end_at = App.Now.AddMinutes(minutes).AddSeconds(1).ToString("yyyy/MM/dd HH:mm:ss"),
        };
}
