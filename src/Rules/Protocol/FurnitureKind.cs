namespace Rules.Protocol;

/// <summary>What a piece of furniture is. Of each kind a room holds a certain number.</summary>
public enum FurnitureKind
{
    None = 0,
    FirePlace = 1,
    Bath = 2,
    Bed = 3,
    Sofa = 4,
    Table = 5,
    Chair = 6,
    Shelf = 7,
    Partition = 8,
    Music = 9,
    OtherObject = 10,
    Small = 11,
    Rug = 12,
    OtherCarpet = 13,
    Floor = 14,
    WallPaper = 15,
    Window = 16,
    OtherOnWall = 17,
    Light = 18,
    OtherOnCeiling = 19,
    Producer = 20,

    /// <summary>The guardian's. It is neither sold nor put away.</summary>
    Crystal = 99,
}

/// <summary>Where in a room a piece belongs.</summary>
public enum FurnitureCategory
{
    None = 0,
    Object = 1,
    Small = 2,
    Carpet = 3,
    Floor = 4,
    WallPaper = 5,
    Wall = 6,
    Ceiling = 7,
    Producer = 8,
}
