using System.Net;
using LocalServer.Accounts;
using LocalServer.Battles;
using LocalServer.Packages;
using LocalServer.Pages;
using LocalServer.Payments;
using LocalServer.Realtime;
using LocalServer.Requests;
using LocalServer.Residents;
using LocalServer.Storage;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace LocalServer;

/// <summary>
/// The game server, for one program on the same machine. Tests run it in their own process, with a clock that they move and faults that
/// they ask for; the game starts it as a program of its own.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    private const int LargestRequest = 1024 * 1024;

    private readonly WebApplication web;
    private readonly Database database;
    private readonly Log log;
    private readonly KeptReplies kept;
    private bool isOver;

    private GameServer(ServerSettings settings, Action die, DateTime? restoredFrom)
    {
        PrepareFolder(settings.DataFolder);
        database = new Database(settings.File, restoredFrom);
        log = new Log(Path.Combine(settings.DataFolder, "server.log"));
        if (database.RestoredFrom is { } copied)
            log.Write($"The copy from {Json.Text(copied)} has taken the place of the library's file.");
        database.TellRepairs(log.Write);
        World = new World(settings, database, log);
        database.IsCode = code => World.Masters.Knows(code);
        Routes = AllRoutes();
        kept = new KeptReplies(settings.Time);
        var endpoint = new RequestEndpoint(World, Routes, kept, Faults, log, die);
        var bayeux = new BayeuxEndpoint(World, World.Channels, World.Hall.Hear);
        var packages = new PackageShelf(Path.GetDirectoryName(settings.ContentFolder)!);
        var pictures = new PictureShelf(Path.GetDirectoryName(settings.ContentFolder)!);
        web = Build(settings);
        var pages = new SitePages(World);
        var accountPages = new AccountPages(World);
        var cardPage = new CardPage(World);
        var end = web.Services.GetRequiredService<IHostApplicationLifetime>().ApplicationStopping;
        web.Run(async context =>
        {
            if (!Guard.Admits(context.Request))
                context.Response.StatusCode = StatusCodes.Status403Forbidden;
            else if (PackageShelf.Serves(context.Request))
                await packages.Answer(context);
            else if (PictureShelf.Serves(context.Request))
                await pictures.Answer(context);
            else if (SitePages.Serves(context.Request))
                await pages.Answer(context);
            else if (AccountPages.Serves(context.Request))
                await accountPages.Answer(context, end);
            else if (CardPage.Serves(context.Request))
                await cardPage.Answer(context, end);
            else if (context.WebSockets.IsWebSocketRequest && context.Request.Path == "/faye")
                await bayeux.Accept(context, end);
            else
                await endpoint.Answer(context, end);
        });
    }

    public World World { get; }

    public Routes Routes { get; }

    public Channels Channels => World.Channels;

    /// <summary>What is to go wrong next.</summary>
    public Faults Faults { get; } = new();

    /// <summary>Where clients find it: <c>http://127.0.0.1:PORT</c>.</summary>
    public string Address => World.Address;

    /// <param name="die">What a planned death does; without it, the line is cut and the server goes on as if it had been started anew.</param>
    /// <exception cref="IOException">Another server has the folder or the port.</exception>
    public static async Task<GameServer> Start(ServerSettings settings, Action? die = null)
    {
        if (!settings.GoesBackToCopy || SafetyCopy.Restore(settings.File) is not { } exchange)
            return await Begin(settings, die);
        GameServer? server = null;
        try
        {
            server = await Begin(settings, die, exchange.MadeAt);
            return await LoginTrial.Run(server.World) is { } problem ? throw problem : server;
        }
        catch
        {
            if (server is not null)
                await server.DisposeAsync();
            exchange.Undo();
            throw;
        }
    }

    /// <summary>Null when nobody has played, or when what is kept of it can't be read.</summary>
    public async Task<KeptPlayer?> FindLastPlayer()
    {
        try
        {
            return await World.Database.Run(Account.LastOnDevice);
        }
        catch (Exception problem)
        {
            log.Write($"It can't be told who played last: {problem}");
            return null;
        }
    }

    /// <summary>When the copy was made that can help; null when there is none, or when whoever played last can come in as it is.</summary>
    public async Task<DateTime?> FindHelp()
    {
        if (await LoginTrial.Run(World) is not { } problem || StartTrouble.Of(problem) != StartFailure.OwnFault)
            return null;
        // It may be a neighbour's record that keeps him out.
        await World.Database.MendResidents();
        if (await LoginTrial.Run(World) is null)
            return null;
        log.Write($"Whoever played last can't log in: {problem}");
        return SafetyCopy.MadeAt(World.Settings.File);
    }

    private static async Task<GameServer> Begin(ServerSettings settings, Action? die, DateTime? restoredFrom = null)
    {
        var server = new GameServer(settings, die ?? (() => { }), restoredFrom);
        try
        {
            await server.World.Database.Run(records =>
            {
                records.BelieveClock(server.World.Now);
                server.kept.Begin(records);
            });
            await server.World.Hall.Resume();
            await server.web.StartAsync();
        }
        catch
        {
            await server.DisposeAsync();
            throw;
        }
        server.World.Address = server.web.Urls.Single();
        server.Prepare();
        return server;
    }

    public async ValueTask DisposeAsync()
    {
        if (isOver)
            return;
        isOver = true;
        await web.StopAsync();
        await web.DisposeAsync();
        await World.Life.DisposeAsync();
        await World.Hall.DisposeAsync();
        database.Dispose();
        log.Dispose();
    }

    private static void PrepareFolder(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (IOException problem) when (StartTrouble.Of(problem) == StartFailure.Other)
        {
            // A file has its name, or that of a folder on the way there.
            throw new UnusableFileException(StartFailure.ClosedFolder, problem.Message, problem);
        }
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>Does what the first player would wait for, while he still looks at the title.</summary>
    private void Prepare() =>
        World.Database.Run(records =>
        {
            Neighbourhood.Settle(records, World.Masters, World.Now, World.Chance);
            return World.MasterDocument;
        });

    private static Routes AllRoutes()
    {
        var routes = new Routes();
        foreach (var subject in Subject.All)
            subject.Add(routes);
        return routes;
    }

    private static WebApplication Build(ServerSettings settings)
    {
        // Without the usual settings: they would come from a file in the folder of all that is kept, whose every change would be watched.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = settings.DataFolder });
        // Nobody reads the output of a server: it would stand still when the pipe is full.
        builder.Logging.ClearProviders();
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        builder.WebHost.UseKestrelCore();
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, settings.Port);
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LargestRequest;
        });
        var web = builder.Build();
        web.UseWebSockets();
        return web;
    }

    /// <summary>Ctrl+C in a terminal reaches the game and its server: the game decides when the server ends.</summary>
    private sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
