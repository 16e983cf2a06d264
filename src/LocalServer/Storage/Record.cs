namespace LocalServer.Storage;

/// <summary>Something that the server keeps. Its class names the table, its public properties are what is kept.</summary>
public abstract class Record
{
    /// <summary>Its number in its table, never given twice. Given when it is added.</summary>
    public int Id { get; set; }

    /// <summary>The player to whom it belongs; 0 for what is nobody's.</summary>
    public int PlayerId { get; set; }

    /// <summary>Another name to find it by, no two alike; null when there is none.</summary>
    public virtual string? Key() => null;
}
