namespace LocalServer.Storage;

/// <summary>
/// A time that stays as it was written when the clock turns out to have been wrong: the first day of a round, which must be one, and the end
/// of what somebody has paid for or been given, which may come later than promised, but never earlier.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
internal sealed class NeverMovedAttribute : Attribute;
