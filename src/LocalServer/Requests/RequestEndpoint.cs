using System.Globalization;
using System.Text;
using LocalServer.Accounts;
using LocalServer.Storage;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Rules.Formulas;
using SQLitePCL;

namespace LocalServer.Requests;

/// <summary>
/// Answers requests: one transaction each, whose answer goes out once it is kept. A request that comes again gets its first answer again.
/// </summary>
internal sealed class RequestEndpoint(World world, Routes routes, KeptReplies kept, Faults faults, Log log, Action die)
{
    private const string Prefix = "/api/";
    private const string Suffix = ".json";

    /// <summary>Of what clients call their requests, and what they have in hand from their login: all of it is kept for a while.</summary>
    private const int LongestName = 100;

    /// <summary>The request was carried out, and what should have followed was not.</summary>
    private const string FailedLate = "サーバーで問題が起きました。\nタイトル画面からもう一度始めると、今の様子がわかります。";

    /// <param name="end">The server ends.</param>
    public async Task Answer(HttpContext context, CancellationToken end)
    {
        var token = TokenOf(context.Request);
        var login = Login.PaceName(token);
        // Whoever names a login that is none counts as the stranger on his line.
        if (!await world.Pace.Await(world.Pace.Knows(login) ? login : context.Connection.Id, context.RequestAborted, end))
            return;
        var path = PathOf(context.Request);
        var fault = faults.Next(path);
        if (fault is { Fault: Fault.DieBefore })
        {
            Die(context);
            return;
        }
        if (fault is { Fault: Fault.Late or Fault.Stall })
            await faults.Hold(fault, world.Settings.Time, context.RequestAborted, end);
        if (fault is { Fault: Fault.Stall })
            return;
        if (fault is { Fault: Fault.HttpError })
        {
            context.Response.StatusCode = fault.Status;
            return;
        }
        if (routes.Find(context.Request.Method, path, out var places) is not { } route)
        {
            log.Write(Log.OneLine($"{context.Request.Method} {path}") + ": there is no such request");
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        if (fault is { Fault: Fault.FullDisk })
            route = route with { Answer = static _ => throw new SqliteException("database or disk is full", raw.SQLITE_FULL) };
        var reply = fault is { Fault: Fault.Refuse }
            ? new Reply((AnswerStatus)fault.Status, fault.Message)
            : await Carry(context.Request, token, path, route, places);
        if (fault is { Fault: Fault.DieAfter })
        {
            Die(context);
            return;
        }
        log.Write(Log.OneLine($"{context.Request.Method} {path}: {reply.Status} {reply.Message}").TrimEnd());
        if (fault is { Fault: Fault.Rubbish })
            reply = reply with
            {
                Body = Encoding.UTF8.GetBytes(fault.Message.Length > 0 ? fault.Message : "<html>ここは図書館です</html>"),
            };
        await Send(context, reply, fault?.Fault);
    }

    private void Die(HttpContext context)
    {
        die();
        context.Abort();
    }

    /// <summary>The path as the routes have it.</summary>
    private static string PathOf(HttpRequest request)
    {
        var path = request.Path.Value ?? "";
        if (path.StartsWith(Prefix, StringComparison.Ordinal))
            path = path[Prefix.Length..];
        return path.EndsWith(Suffix, StringComparison.Ordinal) ? path[..^Suffix.Length] : path;
    }

    private async Task<Reply> Carry(HttpRequest request, string token, string path, Route route, string[] places)
    {
        var isKept = false;
        try
        {
            var again = request.Headers["Request-Id"].ToString();
            if (again.Length > LongestName)
                throw Refusal.Unreadable("Request-Id");
            var values = await Parameters.Of(request);
            // Without a name of its own, a request is the same when it says that it comes again and says the same.
            var content = Secrets.Hash(values.Fingerprint());
            // An answer may log its reader in: it is kept for whoever has sent the request, and nobody else.
            var asker = route.Access == Access.Anyone ? content : token;
            var name = again.Length > 0 ? $"{again} {asker}" : $"{token} {path} {content}";
            var prepared = route.Before is null ? null : await route.Before(world, values);
            Call? call = null;
            // A client that hangs up does not stop what it has begun.
            var reply = await world.Database.RunKeepingRecords(
                records =>
                {
                    if (route.Keeps && (again.Length > 0 || values.Has("t")) && kept.Find(records, name) is { } known)
                        return known.Path == path ? Reply.Of(known) : throw Refusal.Unreadable("Request-Id");
                    call = new Call(world, records, values, places, Admit(records, route, token, values, request.Method))
                    {
                        Prepared = prepared,
                        Token = token,
                    };
                    var before = records.Written;
                    var answer = route.Answer(call);
                    var made = new Reply(AnswerStatus.Done, Cookie: call.Cookie)
                    {
                        Body = answer as byte[] ?? Json.Reply(answer ?? new { }),
                    };
                    // Of what has changed nothing, a new answer is as good.
                    if (route.Keeps && (request.Method == "POST" || records.Written != before))
                        Keep(call, name, path, made);
                    return made;
                },
                onDisk: () => call?.Follow()
            );
            isKept = true;
            if (call is not null)
                await call.Finish();
            return reply;
        }
        catch (Refusal refusal)
        {
            return new Reply(refusal.Status, refusal.Message);
        }
        catch (BadHttpRequestException)
        {
            return new Reply(AnswerStatus.Refused, "送られた内容が大きすぎるか、途中で切れています。");
        }
        catch (Exception problem)
        {
            log.Write(Log.OneLine($"{request.Method} {path}") + $" failed: {problem}");
            return new Reply(AnswerStatus.Refused, isKept ? FailedLate : Apology(problem)) { MayComeAgain = !isKept };
        }
    }

    /// <summary>Nothing of the request is kept.</summary>
    private static string Apology(Exception problem) =>
        StartTrouble.Of(problem) == StartFailure.FullDisk
            ? "ディスクの空きが足りません。何も変わっていません。\n空きを作ってから、もう一度お試しください。"
            : "サーバーで問題が起きました。何も変わっていません。";

    private void Keep(Call call, string name, string path, Reply reply) =>
        kept.Keep(
            call.Records,
            new KeptReply
            {
                Request = name,
                AccountId = call.AccountId,
                Path = path,
                At = kept.Now,
                Status = reply.Status,
                Message = reply.Message,
                Cookie = reply.Cookie,
                Body = new WrittenJson(reply.Body),
            }
        );

    /// <summary>Finds out who asks, and whether he may.</summary>
    private Login? Admit(Records records, Route route, string token, Parameters values, string method)
    {
        if (route.Access == Access.Anyone)
            return null;
        var login = token.Length > 0 ? records.Find<Login>(token) : null;
        if (login is null)
            throw Refusal.StaleLogin();
        world.Pace.Note(Login.PaceName(token));
        // Whatever changes something proves that it comes from the client that has logged in, not only from its cookies.
        if (method == "POST" && values.OptionalText("authenticity_token") != login.AuthenticityToken)
            throw new Refusal("ログインしなおしてください。\nタイトル画面に戻ります。", AnswerStatus.StaleLogin);
        if (route.Access == Access.Player && login.PlayerId == 0)
            throw new Refusal("プレイヤーがまだいません。", AnswerStatus.NoPlayer);
        if (route.Access == Access.Player && method == "POST" && values.OptionalText("client_id") != login.ClientId)
            throw new Refusal("ログインしなおしてください。\nタイトル画面に戻ります。", AnswerStatus.StaleLogin);
        return login;
    }

    /// <summary>Clients send the attributes of a cookie back as well.</summary>
    private static string TokenOf(HttpRequest request) =>
        request
            .Headers.Cookie.ToString()
            .Split(';', StringSplitOptions.TrimEntries)
            .Where(part => part.StartsWith(Reply.CookieName + "=", StringComparison.Ordinal))
            .Select(part => part[(Reply.CookieName.Length + 1)..])
            .FirstOrDefault(static token => token.Length <= LongestName, "");

    private async Task Send(HttpContext context, Reply reply, Fault? fault)
    {
        var response = context.Response;
        var headers = response.Headers;
        if (fault != Fault.NoStatus)
            headers["App-Status"] = ((int)reply.Status).ToString(CultureInfo.InvariantCulture);
        headers["App-Time"] = world.Now.ToString(RelativeTime.Format, CultureInfo.InvariantCulture);
        if (reply.MayComeAgain)
            headers["App-Failed"] = "1";
        if (reply.Message.Length > 0)
            headers["App-Message"] = Convert.ToBase64String(Encoding.UTF8.GetBytes(reply.Message));
        if (reply.Cookie is not null)
            headers.SetCookie = $"{Reply.CookieName}={reply.Cookie}; path=/";
        response.ContentType = "application/json; charset=utf-8";
        var body = reply.Body;
        response.ContentLength = fault == Fault.WrongLength ? body.Length + 100 : body.Length;
        if (fault is not (Fault.HalfBody or Fault.WrongLength))
        {
            await response.Body.WriteAsync(body);
            return;
        }
        // The line is closed after less than was promised. Breaking it here could take back what has not been read yet.
        await response.Body.WriteAsync(body[..(fault == Fault.HalfBody ? body.Length / 2 : body.Length)]);
    }

    private sealed record Reply(AnswerStatus Status, string Message = "", string? Cookie = null)
    {
        public const string CookieName = "library_card";

        public ReadOnlyMemory<byte> Body { get; init; } = "{}"u8.ToArray();

        /// <summary>It was the server that failed, and nothing has changed: the same request may succeed later.</summary>
        public bool MayComeAgain { get; init; }

        public static Reply Of(KeptReply kept) => new(kept.Status, kept.Message, kept.Cookie) { Body = kept.Body.Text };
    }
}
