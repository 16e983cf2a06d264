using Orvane.Core;

namespace Orvane.LocalDebug;

/// <summary>What it lies on is not there for players.</summary>
public sealed class ForDevelopers : Component
{
    protected override void OnCreated() => Node.Active = App.IsDevelopmentBuild;
}
