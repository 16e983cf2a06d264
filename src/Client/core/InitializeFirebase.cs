namespace Orvane.Core;

/// <summary>Switches the crash reports on when the game starts. Without them it runs all the same.</summary>
public sealed class InitializeFirebase : Component
{
    protected override void OnCreated()
    {
        try
        {
            CrashReports.Begin();
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Error($"There are no crash reports: {problem.Message}");
        }
    }
}
