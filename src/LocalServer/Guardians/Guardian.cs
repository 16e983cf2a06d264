using LocalServer.Storage;

namespace LocalServer.Guardians;

/// <summary>
/// Those of a player's fighters who make up his guardian, which the other forces attack: one for each thing that it can do, and some for its
/// HP. 0 where nobody stands.
/// </summary>
public sealed class Guardian : Record
{
    public int OffenseUnitId { get; set; }

    public int DefenseUnitId { get; set; }

    public int MagicOffenseUnitId { get; set; }

    public int MagicDefenseUnitId { get; set; }

    public int Attr1ResistanceUnitId { get; set; }

    public int Attr10ResistanceUnitId { get; set; }

    public int Attr11ResistanceUnitId { get; set; }

    public int Attr12ResistanceUnitId { get; set; }

    public int Attr20ResistanceUnitId { get; set; }

    public int Attr21ResistanceUnitId { get; set; }

    /// <summary>By place.</summary>
    public List<int> HpUnitIds { get; set; } = [];

    /// <summary>All who stand somewhere.</summary>
    public IEnumerable<int> Posted() =>
        HpUnitIds
            .Concat([
                OffenseUnitId,
                DefenseUnitId,
                MagicOffenseUnitId,
                MagicDefenseUnitId,
                Attr1ResistanceUnitId,
                Attr10ResistanceUnitId,
                Attr11ResistanceUnitId,
                Attr12ResistanceUnitId,
                Attr20ResistanceUnitId,
                Attr21ResistanceUnitId,
            ])
            .Where(static id => id > 0);

    /// <summary>Who withstands hits of the element.</summary>
    public int AgainstElement(int element) =>
        element switch
        {
            10 => Attr10ResistanceUnitId,
            11 => Attr11ResistanceUnitId,
            12 => Attr12ResistanceUnitId,
            20 => Attr20ResistanceUnitId,
            21 => Attr21ResistanceUnitId,
            _ => 0,
        };

    public override string Key() => KeyOf(PlayerId);

    public static string KeyOf(int playerId) => $"{playerId}";
}
