/*
 * Turns an object into indented text by walking through its values. TryFormat starts FormatCore
 * with an empty indent, and FormatCore calls itself through FormatMembers for each nested name and
 * value, two spaces deeper each time. An exception on the way is logged and gives false and null,
 * so the partial text is dropped.
 */
#nullable disable

using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text;

/// <summary>Shows what a record sends or stores, for the developers' log.</summary>
public static class MessagePackLogFormatter
{
    public static bool TryFormat(object obj, out string str)
    {
        try
        {
            var builder = new StringBuilder();
            FormatCore(obj, builder, "");
            str = builder.ToString();
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            str = null;
            return false;
        }
    }

    static void FormatCore(object obj, StringBuilder builder, string indent)
    {
        switch (obj)
        {
            case null: builder.Append("null"); break;
            case Enum: builder.Append(obj); break;
            // Takes numbers, booleans, dates and strings. It must come before IEnumerable, or a
            // string would be listed character by character.
            case IConvertible value: builder.Append(value.ToString(CultureInfo.InvariantCulture)); break;
            // Before IEnumerable, which a dictionary also is, so that entries appear as key and
            // value.
            case IDictionary map:
                FormatMembers(map.Keys.Cast<object>().Select(key => (key, map[key])), '{', '}');
                break;
            case IEnumerable list:
                FormatMembers(list.Cast<object>().Select(static x => ((object)null, x)), '[', ']');
                break;
            default:
                // Only public properties that carry a Key attribute themselves are shown, by
                // property name and not by key number.
                var members = obj.GetType().GetProperties().Where(static x => x.IsDefined(typeof(KeyAttribute)));
                FormatMembers(members.Select(x => ((object)x.Name, x.GetValue(obj))), '{', '}');
                break;
        }

        void FormatMembers(IEnumerable<(object Name, object Value)> members, char open, char close)
        {
            var inner = indent + "  ";
            builder.Append(open).Append('\n');
            foreach (var (name, value) in members)
            {
                builder.Append(inner);
                // List items come without a name and get no colon: [1, 2] prints an opening
                // bracket, 1 and 2 on indented lines, and a closing bracket.
                if (name != null)
                {
                    FormatCore(name, builder, inner);
                    builder.Append(": ");
                }
                FormatCore(value, builder, inner);
                builder.Append('\n');
            }
            builder.Append(indent).Append(close);
        }
    }
}
