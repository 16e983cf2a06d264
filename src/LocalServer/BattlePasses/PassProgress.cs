using LocalServer.Masters;
using LocalServer.Requests;
using LocalServer.Storage;

namespace LocalServer.BattlePasses;

/// <summary>How far a player has come with a season's pass, and what he has taken from it.</summary>
public sealed class PassProgress : RoundRecord
{
    public int Exp { get; set; }

    public List<TakenReward> Taken { get; set; } = [];

    protected override void Close(Call call, Row row) => new Pass(call, row, this).SendForgotten();
}

/// <param name="IsPayment">From the track that is sold.</param>
public sealed record TakenReward(int Level, bool IsPayment, DateTime CreatedAt);
