using System.Xml.Linq;

namespace Engine;

/// <summary>A class that reads its element itself, because its attributes are no fields.</summary>
interface IOwnFormat
{
    void Read(XElement element, Problems problems);
}
