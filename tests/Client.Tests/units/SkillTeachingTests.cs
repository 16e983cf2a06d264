/*
 * Teaches and raises skills with books through SkillBuildGroup, against a local server. Enter logs
 * in, and doing so again replaces the client's state with the server's, so the text from Skills
 * before and after tells whether both agree. Open makes a fresh panel over the current scene and
 * keeps it in a field, so it has to come before anything that looks into the panel.
 */
using Client.Tests.net;
using LocalServer.Items;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.List;
using Scenes.Unit.List.LearnedSkill;

namespace Client.Tests.units;

/// <summary>The page of books with a real server.</summary>
public class SkillTeachingTests : OnlineTest
{
    [Fact]
    public void A_book_teaches_and_what_is_taught_is_used()
    {
        Enter();
        Open();
        int known = Dorgan.active_abilities.Count;
        Tap("LearnButtonGO");
        Frame();
        Assert.Equal("おまけ", Text("NameText"));
        // The first use of the book is refused. Afterwards the player must be free to act and no
        // skill may have been added, and the same button then works, because the refusal was
        // planned for one request.
        Server.Faults.Plan(new PlannedFault("active_abilities/use_book", Fault.Refuse, Message: "本が閉じています"));
        Answer("LearnButton");
        PlayUntil(() => IsShown("ConfirmButton"));
        Play(0.5);
        DialogManager.Close();
        Play(0.5);
        Assert.Equal((true, known), (IsFree, Dorgan.active_abilities.Count));

        Answer("LearnButton");
        PlayUntil(() => Dorgan.active_abilities.Count > known);
        Assert.False(IsShown("LearnButton"));
        PlayUntil(() => IsFree);
        Assert.Equal("スキルを習得しました", Text("UsualText"));
        string taught = Skills();
        // Reads as name, level and place: the new skill starts at level 1 and stands at place 4,
        // where it is used.
        Assert.Contains("おまけ 1@4", taught, StringComparison.Ordinal);
        Enter();
        Assert.Equal(taught, Skills());
    }

    [Fact]
    public void Books_raise_a_skill_as_far_as_it_goes_and_both_sides_agree()
    {
        Enter();
        // All that he can are raised together; what that stands for counts when one of them goes on alone.
        bool isRaised = false;
        // Goes past the panel, straight to the proxy, with three books of the same kind.
        App.proxy.activeAbilityProxy.UseBooksLvup(Dorgan, [.. Enumerable.Repeat("code_item_0100_0000_03", 3)], () => isRaised = true);
        PlayUntil(() => isRaised && IsFree);
        Open();
        // The list has one entry before the skills, so index 1 is the first skill, the one watched
        // as active_abilities[0] below.
        panel.Node.GetAllBelow<LearnedSkillListItem>()[1].OnClick();
        Frame();
        Tap("ToProoduceButton");
        Play(0.5);
        Tap("ProduceButton");
        Assert.Equal("強化素材を選択してください", Text("UsualText"));
        var shelf = panel.Node.GetBelow<PowerUpSkillBookGroup>()!;
        var books = shelf.Node.GetBelow<SkillBookScrollView>()!.tableData;
        // Goes through a copy, since a click may change the list of books while it is being
        // walked. All of them together are more than the skill can take, hence the refusal that
        // follows.
        foreach (var book in books.ToArray())
            book.onClick(book.itemVO);
        Assert.Equal("これ以上レベルを上げることはできません。", Text("UsualText"));
        Pause();
        Answer("ProduceButton");
        var first = Dorgan.active_abilities[0];
        PlayUntil(() => first.GetIsMaxLevel);
        PlayUntil(() => IsFree);
        string raised = Skills();
        Enter();
        Assert.Equal(raised, Skills());
    }

    [Fact]
    public void Of_several_that_he_was_taught_the_player_chooses_one()
    {
        Enter();
        int player = App.core.playerVO.id;
        string[] books = ["code_item_0100_3232_01_2", "code_item_0100_3103_01_2"];
        OnServer(records =>
        {
            foreach (string book in books)
                Inventory.Put(records, player, book, 1, App.Now);
        });
        Enter();
        foreach (string book in books)
        {
            // The count is taken before each book, so the second isn't used until the first has
            // been learned.
            int known = Azuku.active_abilities.Count;
            App.proxy.activeAbilityProxy.UseBook(Azuku, "", [book], _ => { });
            PlayUntil(() => Azuku.active_abilities.Count > known && IsFree);
        }
        // New skills are added at the end, so these are the two just taught. The later one has
        // taken the place, and the earlier stands at 0, known but not in use.
        var (first, second) = (Azuku.active_abilities[^2], Azuku.active_abilities[^1]);
        Assert.Equal((0, UnitVO.TaughtPlace), (first.position, second.position));

        Open(Azuku);
        Choose(first);
        Tap("UseButton");
        // The place holds one skill: when the first moves in, the second has to go to 0. UseButton
        // is then hidden for the one in use and shown for the other.
        PlayUntil(() => first.position == UnitVO.TaughtPlace && IsFree);
        Assert.Equal(0, second.position);
        Assert.False(IsShown("UseButton"));
        Choose(second);
        Assert.True(IsShown("UseButton"));
        string chosen = Skills(Azuku);
        Enter();
        Assert.Equal(chosen, Skills(Azuku));

        void Choose(ActiveAbilityVO skill)
        {
            // The 1 steps over the entry that comes before the skills.
            panel.Node.GetAllBelow<LearnedSkillListItem>()[1 + Azuku.active_abilities.IndexOf(skill)].OnClick();
            Frame();
        }
    }

    private SkillBuildGroup panel = null!;

    private static UnitVO Dorgan => UnitVO.FindByCode("code_unit_3312_01")!;

    private static UnitVO Azuku => UnitVO.FindByCode("code_unit_3415_01")!;

    /// <summary>
    /// Name, level, place and experience of every skill in their order, so a difference in any of
    /// them, or in the order, shows up in one comparison.
    /// </summary>
    private static string Skills(UnitVO? unit = null) =>
        string.Join(
            ", ",
            (unit ?? Dorgan).active_abilities.Select(static skill => $"{skill.name} {skill.level}@{skill.position} {skill.exp}")
        );

    private void Enter()
    {
        LogInAndWait();
    }

    private void Open(UnitVO? unit = null)
    {
        panel = Dialogs.New<SkillBuildGroup>(SceneLoader.Instance.mainContentGO);
        panel.Initialize(static () => { });
        panel.ShowAsPowerUp(unit ?? Dorgan);
        Play(0.2);
    }

    /// <summary>
    /// Taps a button and then agrees to the question it raises. The half second before YesButton
    /// lets the question open.
    /// </summary>
    private void Answer(string button)
    {
        Tap(button);
        Play(0.5);
        Tap("YesButton");
        Play(0.5);
    }
}
