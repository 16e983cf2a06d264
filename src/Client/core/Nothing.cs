namespace Orvane.Core;

/// <summary>The reply type of requests whose reply nobody reads.</summary>
public sealed class Nothing;
