namespace Rules.Protocol;

/// <summary>What the server says of a payment at the counter: first whether the player may pay, then what has become of it.</summary>
public enum PaymentState
{
    /// <summary>The player may pay; on the card page also that nothing was tried.</summary>
    Welcome = 0,

    /// <summary>The player has left the card page without paying.</summary>
    GivenUp = 4,

    /// <summary>The price is more than somebody of the player's age may still spend this month.</summary>
    TooYoung = 101,

    /// <summary>The player has bought as many of the pack as one may.</summary>
    HadHisShare = 102,

    /// <summary>An earlier purchase waits for its payment.</summary>
    Interrupted = 103,

    ReceiptFailed = 304,

    /// <summary>The pack is paid, and the goods are the player's.</summary>
    Complete = 400,
}
