namespace Rules.Protocol;

/// <summary>What the server says of a payment at the counter: first whether the player may pay, then what has become of it.</summary>
public enum PaymentState
{
    /// <summary>He may pay; on the card page also that nothing was tried.</summary>
    Welcome = 0,

    /// <summary>He has left the card page without paying.</summary>
    GivenUp = 4,

    /// <summary>It is more than somebody of his age may spend in a month.</summary>
    TooYoung = 101,

    /// <summary>He has bought as many as there are for him.</summary>
    HadHisShare = 102,

    /// <summary>An earlier purchase waits for its payment.</summary>
    Interrupted = 103,

    ReceiptFailed = 304,

    /// <summary>It is paid, and the goods are his.</summary>
    Complete = 400,
}
