/*
 * Handles the requests that place, teach and raise a fighter's skills and open his slots, changing
 * the Unit record in place. Each handler finds the player's own fighter through UnitOf, throws a
 * Refusal where the request does not fit, and returns null when it is done. Books takes the named
 * items from the inventory and turns them into skill rows, which UseBooks and RaiseAll then judge.
 * Levels, experience and families are worked out in Skills, and the limits on places come from
 * GameLimits.
 */
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Rewards;
using Rules.Lessons;

namespace LocalServer.Units;

/// <summary>Sets, teaches and raises skills.</summary>
public sealed class SkillRoutes : Subject
{
    /// <summary>
    /// Marks a place left empty in a request, so it may occur several times where a skill's code
    /// may occur once.
    /// </summary>
    private const string EmptySlot = "0";
    private const int MostBooks = 100;

    public override void Add(Routes routes)
    {
        routes.Post("active_abilities", Set);
        routes.Post("active_abilities/use_book", UseBooks);
        routes.Post("active_abilities/use_books_lvup", RaiseAll);
        // Slots open by themselves with a higher grade.
        routes.Post("active_abilities/unlock", _ => null);
        routes.Post("active_abilities/unlock_by_item", Unlock);
        routes.Post("special_abilities/special_abilities_level_up", RaiseSpecial);
    }

    private static Unit UnitOf(Call call) => UnitRoutes.Own(call, call.Values.Number("unit_id"));

    /// <summary>
    /// The list holds one code for each place in order, so index plus 1 is the place. With "0", "a"
    /// the skill a goes to place 2 and his others to 0. The checks come before the first change, so
    /// a refused list leaves the places as they were.
    /// </summary>
    private static object? Set(Call call)
    {
        var unit = UnitOf(call);
        var codes = call.Values.Texts("active_ability_codes");
        var chosen = codes.Where(code => code != EmptySlot).ToList();
        // A skill has a single Position, so a code named twice could not be kept in both places.
        if (codes.Count > GameLimits.SkillPlaces || chosen.Distinct().Count() != chosen.Count)
            throw Refusal.Unreadable("active_ability_codes");
        if (chosen.Exists(code => unit.ActiveAbilities.TrueForAll(skill => skill.ActiveAbilityCode != code)))
            throw new Refusal("このスキルは、まだ習得していません。");
        var first = Skills.FirstOf(unit, call.Masters).ConvertAll(skill => skill.ActiveAbilityCode);
        if (codes.Index().Any(slot => slot.Item != EmptySlot && !IsOpen(slot.Index + 1, slot.Item)))
            throw new Refusal("このスキル枠は、まだ開いていません。");
        // IndexOf gives -1 for a skill that the list leaves out, and adding 1 makes that 0, which
        // means no place.
        foreach (var skill in unit.ActiveAbilities)
            skill.Position = codes.IndexOf(skill.ActiveAbilityCode) + 1;
        return null;

        // The place for taught skills takes none of those that he came with.
        bool IsOpen(int place, string code) =>
            place == GameLimits.TaughtPlace ? !first.Contains(code) : unit.UnlockedActiveAbilityPositions.Contains(place);
    }

    /// <summary>Books raise a skill of the family that is named; without one the first of them teaches its own.</summary>
    private static object? UseBooks(Call call)
    {
        var unit = UnitOf(call);
        var books = Books(call);
        var family = call.Values.OptionalText("group_code") ?? "";
        // Null when no family is named, and also when he has not learned the one that is named;
        // both lead to learning.
        var known =
            family.Length == 0 ? null : unit.ActiveAbilities.Find(skill => Skills.Row(skill, call.Masters).Text("group_code") == family);
        if (known is null)
        {
            Learn(call, unit, books[0]);
            return null;
        }
        var row = Skills.Row(known, call.Masters);
        if (books.Exists(book => !Skills.IsMaterialFor(book, row)))
            throw new Refusal("このスキルの書では、強化できません。");
        if (Skills.IsAtTop(known, call.Masters))
            throw new Refusal("これ以上レベルを上げることはできません。");
        // Each book is worth one point of experience. The new total decides the level, and the
        // code moves to the family's row for it; without such a row the code stays and the
        // experience is kept.
        known.Exp = Skills.ExperienceBehind(known, call.Masters) + books.Count;
        var level = Skills.LevelOf(known.Exp, call.Masters);
        known.ActiveAbilityCode = Skills.AtLevel(call.Masters, family, level) ?? known.ActiveAbilityCode;
        return null;
    }

    private static void Learn(Call call, Unit unit, Row skill)
    {
        var family = skill.Text("group_code");
        if (!Skills.CanLearn(unit, skill, call.Masters))
            throw new Refusal("このスキルは、習得することができません。");
        // Families are compared, not codes, because a skill's code changes with its level: a
        // raised skill would otherwise pass as unknown.
        if (unit.ActiveAbilities.Exists(own => Skills.Row(own, call.Masters).Text("group_code") == family))
            throw new Refusal("すでに習得しています");
        // The taught place holds one skill. The earlier one stays learned and keeps its
        // experience, and only loses its place. This must run before the new skill is added, or
        // that would be cleared as well.
        foreach (var earlier in unit.ActiveAbilities.Where(known => known.Position == GameLimits.TaughtPlace))
            earlier.Position = 0;
        unit.ActiveAbilities.Add(new Skill { ActiveAbilityCode = skill.Text("code"), Position = GameLimits.TaughtPlace });
    }

    private static object? RaiseAll(Call call)
    {
        var unit = UnitOf(call);
        // Must come before Books, which takes the lesson's book out of the inventory.
        GiveLessonsBook(call);
        var books = Books(call);
        if (books.Exists(book => !Skills.IsTeachingFor(book, unit, call.Masters)))
            throw new Refusal("この闘士には、使えません。");
        // Refused only when none of them can rise: those at the top stay there while the others follow.
        if (unit.ActiveAbilities.TrueForAll(skill => Skills.IsAtTop(skill, call.Masters)))
            throw new Refusal("これ以上レベルを上げることはできません。");
        // Each book is worth one level here: three books lift a skill from level 2 to 5.
        Skills.RaiseAll(unit, books.Count, call.Masters);
        return null;
    }

    /// <summary>The lesson about skills brings the book that it uses, and that is used once.</summary>
    private static void GiveLessonsBook(Call call)
    {
        // Only a request for exactly this one book counts. Add is true the first time only, so the
        // test also marks the lesson as done.
        if (call.Values.Texts("item_codes") is [LessonThings.SkillBook] && call.Player.UnlockedTutorials.Add((int)LessonKind.Skills))
            Rewarding.Give(call, LessonThings.SkillBook, 1);
    }

    /// <summary>Takes the books and tells what each of them teaches.</summary>
    private static List<Row> Books(Call call)
    {
        var codes = call.Values.Texts("item_codes");
        if (codes.Count is 0 or > MostBooks)
            throw Refusal.Unreadable("item_codes");
        // A code may be listed several times, and each entry takes one piece. The order is kept,
        // so the first row belongs to the first book named.
        return codes.ConvertAll(code =>
        {
            var book = Inventory.Row(call.Masters, code);
            Inventory.Take(call, code, 1);
            return call.Masters.Find("active_ability_masters", book.Text("kind_code"))
                ?? throw new Refusal("これは、スキルの書ではありません。");
        });
    }

    private static object? Unlock(Call call)
    {
        var unit = UnitOf(call);
        var code = call.Values.Text("item_code");
        var ticket = Inventory.Row(call.Masters, code);
        if ((ItemKind)ticket.Number("kind") != ItemKind.UnlockTicket || ticket.Text("kind_code") != $"{unit.Rarity}")
            throw new Refusal("このアイテムでは、開けません。");
        // The lowest place that is still closed: with 1 and 2 open it is 3. Places start at 1, so
        // a 0 can only mean that none is left.
        var next = Enumerable.Range(1, GameLimits.SkillPlaces).Except(unit.UnlockedActiveAbilityPositions).FirstOrDefault();
        if (next == 0)
            throw new Refusal("スキル枠は、すべて開いています。");
        Inventory.Take(call, code, 1);
        unit.UnlockedActiveAbilityPositions = [.. unit.UnlockedActiveAbilityPositions.Append(next).Order()];
        // Runs after the opening because it fills open places only: a skill that he came with and
        // that has no place can move into the new one.
        Skills.MoveIn(unit, call.Masters);
        return null;
    }

    private static object? RaiseSpecial(Call call)
    {
        var unit = UnitOf(call);
        var row = call.Masters.All("unit_special_level_masters").FirstOrDefault(row => row.Text("unit_code") == unit.UnitCode);
        // A fighter without a row gets the same refusal as one at the top. The limit is the
        // highest level in the table of ordinary skills.
        if (row is null || unit.SpecialLevel >= Skills.TopLevel(call.Masters))
            throw new Refusal("FCLvは、最大です。");
        // The row is chosen by the fighter alone, so each further level costs him the same items.
        foreach (var item in row.Parts("required_item_masters"))
            Inventory.Take(call, item.Text("item_code"), item.Number("quantity"));
        unit.SpecialLevel++;
        return null;
    }
}
