namespace Art;

/// <summary>
/// Small pictures: the signs of the interface by their own names, all others by those that the rows of the master data give them.
/// </summary>
internal static class IconPackages
{
    public static IEnumerable<Package> All() =>
        [
            .. Icons.Names.Select(name => Small("icons/" + name, () => Icons.Draw(name))),
            .. ItemPictures.Names.Select(name => Icon("item_icon", name, () => ItemPictures.Draw(name))),
            .. TitleFrames.Pictures.Select(picture => Icon("item_icon", picture.Name, picture.Draw)),
            .. Effects.All.Select(effect => Icon("skill_icon", "skill_" + effect.Key, () => SkillPictures.Draw(effect.Key))),
            // What is only taught shows the book that it stands in.
            .. MasterRows
                .Read("active_ability_masters", "icon_name")
                .Select(static row => row.Text("icon_name"))
                .Where(static name => ItemPictures.Names.Contains(name))
                .Select(static name => Icon("skill_icon", name, () => ItemPictures.Draw(name))),
            .. StatusIcons.All.DistinctBy(status => status.Glyph).SelectMany(Glyph),
            .. AttributeColours.Keys.SelectMany(OfAttribute),
            .. Fighters.All.Select(fighter =>
                Icon("weapon_icon", "weapon_" + fighter.Image, () => Icons.WholeWeapon(fighter.Look.Weapon, fighter.Look.Attribute))
            ),
            .. Fighters.All.Select(fighter => Prize("weapon_" + fighter.Image, () => Prizes.Weapon(fighter.Look))),
            .. MasterRows
                .Read("item_masters", "image_name")
                .Where(static row => (ItemKind)row.Number("kind") == ItemKind.SkillBook)
                .Select(static row => Prize(row.Text("image_name"), () => Prizes.Book(row.Text("image_name")))),
        ];

    private static Package Prize(string name, Func<string> draw) =>
        new("pictures/texture2d/prize/" + name.ToLowerInvariant(), () => Drafts.Card(Prizes.Width, Prizes.Height, draw()));

    /// <summary>A passive is a bookplate. A buff shows by its tile what it does; the plain name serves the first of its kind.</summary>
    private static IEnumerable<Package> Glyph(StatusIcons.Status status)
    {
        yield return Icon("passive_icon", "passive_" + status.Glyph, () => Status("good", status.Glyph));
        yield return Icon("buff_icon", "buff_" + status.Glyph, () => Status(status.Tile, status.Glyph));
        foreach (var other in StatusIcons.All.Where(other => other.Glyph == status.Glyph && other.Tile is "up" or "down"))
            yield return Icon("buff_icon", $"buff_{other.Glyph}_{other.Tile}", () => Status(other.Tile, other.Glyph));
    }

    /// <summary>What only one attribute meets carries its sign.</summary>
    private static IEnumerable<Package> OfAttribute(string attribute) =>
        [
            Icon("buff_icon", $"buff_resist_{attribute}_up", () => Group(StatusIcons.Resist(attribute, true), 0, 0, 1.6)),
            Icon("buff_icon", $"buff_resist_{attribute}_down", () => Group(StatusIcons.Resist(attribute, false), 0, 0, 1.6)),
            Icon("buff_icon", "buff_mine_" + attribute, () => Group(StatusIcons.Mine(attribute), 0, 0, 1.6)),
        ];

    private static string Status(string tile, string glyph) => Group(StatusIcons.Draw(tile, glyph), 0, 0, 1.6);

    private static Package Icon(string folder, string name, Func<string> draw) => Small($"texture2d/{folder}/{name}", draw);

    private static Package Small(string path, Func<string> draw) =>
        new("pictures/" + path, () => Drafts.Card(64, 64, Group(draw(), 32, 32, 64 / 44.0))); // drawn 22 units to each side
}
