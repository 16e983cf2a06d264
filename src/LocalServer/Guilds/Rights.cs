using LocalServer.Requests;

namespace LocalServer.Guilds;

/// <summary>What not everybody may do.</summary>
public enum Deed
{
    ChangePolicy,
    WriteBoard,
    ChangeIcon,
    Invite,
    Dissolve,
    Appoint,
    Dismiss,
    Leave,
}

/// <summary>Who may do what in an alliance.</summary>
public static class Rights
{
    private static readonly Dictionary<Deed, Role[]> Table = new()
    {
        [Deed.ChangePolicy] = [Role.Owner, Role.Admin],
        [Deed.WriteBoard] = [Role.Owner, Role.Admin],
        [Deed.ChangeIcon] = [Role.Owner, Role.Admin],
        [Deed.Invite] = [Role.Owner, Role.Admin],
        [Deed.Dissolve] = [Role.Owner, Role.Admin],
        [Deed.Appoint] = [Role.Owner, Role.Admin],
        [Deed.Dismiss] = [Role.Owner, Role.Admin],
        // Whoever leads has to dissolve it, or be dismissed.
        [Deed.Leave] = [Role.Member],
    };

    /// <param name="whom">To whom it is done: only lower ranks can be reached.</param>
    public static bool Allow(Role who, Deed deed, Role? whom = null) => Table[deed].Contains(who) && (whom is null || who < whom);

    public static void Check(Role who, Deed deed, Role? whom = null)
    {
        if (!Allow(who, deed, whom))
            throw new Refusal("同盟での役目が、足りません。");
    }
}
