/*
 * Turns a day count into text: days become seconds since 1970, are split up as UTC, so no time
 * zone shifts them, and are formatted in the system's locale.
 */
#include "text/dates.h"

#include <langinfo.h>

#include <cmath>
#include <cstring>
#include <ctime>

static locale_t systemLocale() {
    static const locale_t system = newlocale(LC_TIME_MASK, "", nullptr);
    return system;
}

static std::string written(double days, const char* format) {
    constexpr double daysBefore1970 = 25569;
    // Half a day past the start, 25569.5, gives 43200 seconds: 12:00. Rounding absorbs the
    // fraction's inexactness.
    const std::time_t seconds = std::time_t(std::llround((days - daysBefore1970) * 86400));
    std::tm parts{};
    gmtime_r(&seconds, &parts);
    const locale_t system = systemLocale();
    char text[64];
    return std::string(text, system ? strftime_l(text, sizeof text, format, &parts, system)
                                    : std::strftime(text, sizeof text, format, &parts));
}

std::string dateText(double days) { return written(days, "%x"); }

std::string timeText(double days) {
    // A system that writes AM and PM gets the 12-hour clock.
    const char* whole = systemLocale() ? nl_langinfo_l(T_FMT, systemLocale()) : "";
    return written(days,
                   std::strstr(whole, "%p") || std::strstr(whole, "%r") ? "%I:%M %p" : "%H:%M");
}
