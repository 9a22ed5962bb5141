using System.Text.Json.Serialization;

namespace Redoubt;

/// <summary>A piece of research as it stands in the list of purchases.</summary>
public readonly record struct Serialisable([property: JsonRequired] int Id);
