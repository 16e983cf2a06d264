using LocalServer.Requests;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalServer.Tests.Month;

/// <summary>
/// A bad line to the server: answers get lost or come in pieces, and requests arrive twice, one behind the other or at the same time.
/// Whoever asks over it asks again until he has understood.
/// </summary>
public sealed class BadLine(TestClient client, Random chance)
{
    private const int MostTries = 20;

    private static readonly Fault[] Faults =
    [
        Fault.HttpError,
        Fault.HalfBody,
        Fault.WrongLength,
        Fault.NoStatus,
        Fault.Rubbish,
        Fault.DieBefore,
        Fault.DieAfter,
    ];

    /// <summary>How many requests were sent again, with need and without.</summary>
    public int Repeated { get; private set; }

    /// <summary>Lets one in ten answers fail.</summary>
    public static void Disturb(LocalServer.Requests.Faults faults, int seed)
    {
        var chance = new Random(seed);
        faults.Whim = path =>
        {
            lock (chance)
                return chance.Next(10) == 0 ? new PlannedFault(path, Faults[chance.Next(Faults.Length)], 500) : null;
        };
    }

    /// <summary>Whoever meets it asks again; anything else is a fault of the server's.</summary>
    public static bool IsFault(Exception failure) => failure is HttpRequestException or JsonReaderException;

    public async Task<JToken> Ask(HttpMethod method, string path, object? body = null)
    {
        var request = Guid.NewGuid().ToString();
        JToken? answer = null;
        for (var tries = 0; answer is null; tries++)
        {
            if (tries == MostTries)
                throw new InvalidOperationException($"{path} was never answered.");
            if (tries > 0)
                Repeated++;
            answer = chance.Next(8) == 0 ? await AskTwice() : await Try();
        }
        // The first answer has come, but the line does not know.
        if (chance.Next(8) == 0 && await Try() is { } second)
            Compare(answer, second);
        return answer;

        async Task<JToken?> AskTwice()
        {
            var answers = await Task.WhenAll(Try(), Try());
            if (answers is [{ } first, { } second])
                Compare(first, second);
            return answers[0] ?? answers[1];
        }

        void Compare(JToken first, JToken second)
        {
            Repeated++;
            if (method == HttpMethod.Post && !JToken.DeepEquals(first, second))
                throw new InvalidOperationException($"{path} was carried out twice.");
        }

        async Task<JToken?> Try()
        {
            try
            {
                var reply = await client.Send(method, path, method == HttpMethod.Get ? null : JObject.FromObject(body ?? new { }), request);
                return reply.Expect();
            }
            catch (Exception failure) when (IsFault(failure))
            {
                return null;
            }
        }
    }
}
