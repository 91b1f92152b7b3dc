/*
 * Equals and GetHashCode use Type and Id, so an id must not change while it serves as a dictionary
 * key.
 */
#nullable disable

namespace Model.QuestStage;

public partial class QuestStageId : IEquatable<QuestStageId>
{
    public bool Equals(QuestStageId other) => other != null && other.Type == Type && other.Id == Id;
    public override bool Equals(object obj) => Equals(obj as QuestStageId);
    public override int GetHashCode() => (int)Type ^ (int)Id;
    public override string ToString() => $"({Type}, {Id})";
}
