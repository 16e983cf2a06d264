namespace Engine;

/// <summary>A tree of objects that content describes and that is copied each time it is needed. Its file is read at the first use.</summary>
public sealed class Template
{
    public string Name { get; }

    /// <summary>What was wrong in its file, one line each. The rest was built all the same.</summary>
    public IReadOnlyList<string> Errors
    {
        get
        {
            _ = Original;
            return errors;
        }
    }

    /// <summary>The objects that copies are made from. They lie hidden; code may change fields on them for all later copies.</summary>
    public Node Original => original == null ? original = Build() : original;

    /// <summary>A copy below a parent; its components are created before this call returns.</summary>
    public Node Create(Node? parent = null) => Original.Copy(parent);

    /// <summary>A copy, as its component of that type.</summary>
    public T Create<T>(Node? parent = null)
        where T : Component
    {
        var copy = Create(parent);
        return copy.Get<T>() is { } component
            ? component
            : throw new ContentException($"The template '{Name}' has no {typeof(T).Name} on its first object.");
    }

    internal Template(Stage stage, string name)
    {
        this.stage = stage;
        Name = name;
    }

    private readonly Stage stage;
    private List<string> errors = [];
    private Node? original;

    private Node Build()
    {
        var builder = new TemplateBuilder(stage);
        var built = builder.Build(Name, stage.Wings);
        errors = builder.Errors;
        foreach (string error in errors)
            Log.Error(error);
        return built;
    }
}
