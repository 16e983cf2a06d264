namespace Rules.Protocol;

/// <summary>Where a small picture at home leads: to something that is offered for a time.</summary>
public enum HomeIcon
{
    PaidOffer = 1,
    Shop = 2,
    Gacha = 3,
}
