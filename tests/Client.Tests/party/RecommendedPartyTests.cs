/*
 * Checks whom the automatic choice takes when the fighters of one attribute are not to be had.
 * Each test first changes the server's records, brings the client up to date by a reload or a new
 * login, opens the party screen and calls AutoDeploy for just that attribute. In the siege the
 * tired ones must stay away; in the special contest somebody lent must fill the gap.
 */
using Client.Tests.net;
using Engine;
using LocalServer.MageWars;
using LocalServer.Players;
using LocalServer.Units;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.MageWars;
using Scenes.Shared.UnitList;

namespace Client.Tests.party;

/// <summary>Who comes when the game puts the party together.</summary>
public class RecommendedPartyTests : OnlineTest
{
    [Fact]
    public void Nobody_comes_against_a_guardian_who_has_had_his_turn()
    {
        LogInAndWait();
        int player = App.core.playerVO.id;
        int attribute = App.core.unitVOs[0].unitMaster.attribute_kind;
        // Takes in every fighter who shares the first one's attribute, so that for this attribute
        // there is nobody fresh left.
        var tired = App.core.unitVOs.FindAll(unit => unit.unitMaster.attribute_kind == attribute).ConvertAll(static unit => unit.id);
        // The guardian must belong to another player, and to one who is in a group.
        var owner = OnServer(records => records.All<Player>().Find(other => other.Id != player && other.Group > 0)!);
        OnServer(records =>
        {
            var now = Server.World.Now;
            // The record may not be there yet, so it is added if it is missing. Its key is the
            // player's id as text.
            var warrior = records.Find<Warrior>($"{player}") ?? records.Add(new Warrior { PlayerId = player });
            // A siege under way by the server's own clock: begun now, open for two hours, with
            // 3,000 of 90,000 HP left and the tired ones entered as having fought.
            warrior.Siege = new Siege
            {
                OwnerId = owner.Id,
                MaxHp = 90_000,
                Hp = 3_000,
                Points = 200,
                BeganAt = now,
                ExpiresAt = now.AddHours(2),
                BattledUnitIds = tired,
            };
        });
        App.proxy.mageWarsProxy.ReloadMageRanking(null);
        // The client learns of the siege only by the reload, and the screen must not be opened
        // before it has.
        PlayUntil(static () => App.core.playerVO.battling_guardian is not null);
        var screen = Dialogs.New<MageWarsPartyEditScreen>();
        screen.InitializeAsMageWars(owner.DisplayId, owner.Name, static () => { }, static (_, _) => { });
        screen.Present();
        PlayUntil(() => IsFree && IsShown("RecommendButtonGO") && Find("RecommendButtonGO").Get<Button>()!.Answers);
        Play(1);

        // Asks for the very attribute whose fighters are tired, so whoever comes has to be of
        // another one.
        screen.AutoDeploy(attribute, [], -1, isSpecialEffects: false, screen.questMaster);
        PlayUntil(() => IsFree && Units().Count > 0, "a party");
        Assert.Empty(Units().Intersect(tired));

        // Reads the places anew at each call and leaves out the empty ones, whose id is 0.
        List<int> Units() =>
            Stage.Root.GetBelow<PartyEditItem>()!.unitList.Select(static place => place.unitId).Where(static id => id > 0).ToList();
    }

    [Fact]
    public void Who_is_lent_for_a_special_contest_is_somebody_of_his_attribute()
    {
        const double daysToSpecial = 24;
        const int limit = 35;
        // The clock is moved before the login, so that the special term is already open when the
        // player comes in.
        Time.Advance(TimeSpan.FromDays(daysToSpecial).TotalSeconds);
        LogInAndWait();
        int player = App.core.playerVO.id;
        int attribute = MasterVO.Instance.UnitMasterDic["code_unit_3404_01"].attribute_kind;
        var own = App.core.unitVOs.FindAll(unit => unit.unitMaster.attribute_kind == attribute).ConvertAll(static unit => unit.id);
        // Nobody of this attribute is left to the player, so a fighter of it in the party can only
        // be a lent one. FindAll makes a list of its own, which Remove doesn't disturb during the
        // walk.
        OnServer(records => records.Of<Unit>(player).FindAll(unit => own.Contains(unit.Id)).ForEach(records.Remove));
        // The client still has the removed fighters until it logs in again.
        LogInAndWait();
        var term = ScoreAttackTermMasterVO.OpenSpecialTerm!;
        App.core.PrepareSpScoreAttackUnits(term);
        SpecialScoreAttackStatus.Instance.limit_cost = limit;
        var screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(
            "",
            PartyVO.SP_SCORE_BASE_KIND + limit,
            1,
            static (_, _) => { },
            score_attack_term_code: term.code,
            isSpecialScoreAttack: true
        );
        screen.Present();
        PlayUntil(() => IsFree && IsShown("RecommendButtonGO") && Find("RecommendButtonGO").Get<Button>()!.Answers);
        Play(1);

        screen.AutoDeploy(attribute, [], -1, isSpecialEffects: false, screen.questMaster);
        // This wait is itself the check, and no assertion follows it. An empty place has no
        // unitMaster, compares as unequal and is passed over.
        PlayUntil(
            () => IsFree && Stage.Root.GetBelow<PartyEditItem>()!.unitList.Exists(place => place.unitMaster?.attribute_kind == attribute),
            "somebody lent"
        );
    }
}
