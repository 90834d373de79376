#!/bin/sh
# layers.sh SOURCES
#
# Finds includes that run against the layers. An include goes down, stays in its layer, or names a
# door: a header *_gate.h, or ai/hooks.h. The opponent, the career and the front end meet only
# through doors, and the engine knows nobody. A door includes nothing else of its folder, or all
# that lies behind it would come along.
cd "$1" || exit 2
find . -name '*.h' -o -name '*.cpp' | cut -c3- | sort | awk '
    function folderOf(path) { return index(path, "/") ? substr(path, 1, index(path, "/") - 1) : "" }
    function isDoor(path) { return path ~ /_gate\.h$/ || path == "ai/hooks.h" }

    function faultOf(file, header,    from, to) {
        from = folderOf(file)
        to = folderOf(header)
        if (!(to in layer) || header ~ /\.\./) return "is not named by its path from the sources"
        if (to == from) return isDoor(file) ? "lies behind this door" : ""
        if (from == "engine") return "is no part of the engine"
        if (isDoor(header)) return ""
        if (layer[to] > layer[from]) return "lies in a higher layer and is no door"
        if (layer[to] == layer[from] && layer[to] == layer["career"]) return "is no door"
        return ""
    }

    function report(text) { print text; failed = 1 }

    BEGIN {
        count = split("engine < data text input shell < fight < match < ai career frontend" \
                      " < activities < devtools app", words, " ")
        for (i = 1; i <= count; ++i) {
            if (words[i] == "<") ++height
            else layer[words[i]] = height + 0
        }
    }

    !(folderOf($0) in layer) { report($0 ": lies in no layer"); next }

    {
        for (number = 1; (getline line < $0) > 0; ++number) {
            if (line !~ /^[ \t]*#[ \t]*include[ \t]*["<]/) continue
            split(line, parts, /["<>]/)
            header = parts[2]
            if (line ~ /include[ \t]*</ && !(folderOf(header) in layer)) continue  # a library
            fault = faultOf($0, header)
            if (fault != "") report($0 ":" number ": " header " " fault)
        }
        close($0)
    }

    END { exit failed }'
