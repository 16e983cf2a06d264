using Engine;
using Orvane.Core;
using Orvane.Tools;

// ./play                       plays
// ./play --shot SCENE FILE.png draws a scene, screen or dialog to a picture, without a window
switch (args)
{
    case ["--shot", var scene, var file]:
        PictureTaker.Take(scene, file);
        return 0;
    case []:
        return Play();
    default:
        Console.Error.WriteLine("play [--shot SCENE FILE.png]");
        return 1;
}

static int Play()
{
    try
    {
        using var window = new GameWindow("ルミナート", 1136, 640);
        var stage = GameStart.CreateStage();
        GameStart.Begin(stage);
        window.Run(stage);
        return 0;
    }
    catch (WindowException failure)
    {
        Console.Error.WriteLine(failure.Message);
        return 1;
    }
}
