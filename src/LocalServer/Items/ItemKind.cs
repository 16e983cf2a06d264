namespace LocalServer.Items;

/// <summary>The kinds of items that are more than a stack, by their numbers in the rows.</summary>
public enum ItemKind
{
    KeyRing = -1,
    Weapon = 1,
    SpeedTicket = 2,
    Power = 3,
    Ap = 4,
    Experience = 5,
    Money = 6,
    SkillBook = 9,
    PaidPower = 10,
    Soul = 20,
    Coin = 31,
    EventCoin = 32,
    TeamPoint = 33,
    Bp = 66,
    EventBp = 67,
    Box = 70,
    BoxKey = 71,
    Present = 90,
    Title = 100,
    GoldTicket = 110,
    UnlockTicket = 120,
    Pack = 141,
    SpecialPack = 142,
    PassiveSeal = 150,
    PremiumSeal = 151,
    BattlePassExp = 170,
    Avatar = 303,
    Material = 999,
}
