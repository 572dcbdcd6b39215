/*
 * Talks to the desktop over the session bus. Show keeps the number that the desktop gives each
 * notification, with its channel; a click comes back with that number and is signalled as opened.
 * Clicks are delivered only while Hear runs, so it must be called regularly.
 */
#include "services/DesktopNotifications.h"

#include <gio/gio.h>

static constexpr const char *service = "org.freedesktop.Notifications", *path = "/org/freedesktop/Notifications";

DesktopNotifications::DesktopNotifications() : bus(g_bus_get_sync(G_BUS_TYPE_SESSION, nullptr, nullptr)) {
    if (!bus) return;
    // GLib would otherwise end the process when the session bus closes.
    g_dbus_connection_set_exit_on_close(bus, false);
    auto hear = [](GDBusConnection*, const char*, const char*, const char*, const char*, GVariant* words, void* self) {
        auto& notifications = *static_cast<DesktopNotifications*>(self);
        unsigned number = 0;
        g_variant_get(words, "(us)", &number, nullptr);
        // Taking the entry out lets each notification open once; numbers that aren't kept here are
        // ignored.
        auto found = notifications.shown.extract(number);
        if (found) notifications.opened(found.mapped());
    };
    subscription = g_dbus_connection_signal_subscribe(bus, service, service, "ActionInvoked", path, nullptr,
                                                      G_DBUS_SIGNAL_FLAGS_NONE, hear, this, nullptr);
}

DesktopNotifications::~DesktopNotifications() {
    if (!bus) return;
    // The subscription holds a bare pointer to this object, so it must end first.
    g_dbus_connection_signal_unsubscribe(bus, subscription);
    g_object_unref(bus);
}

// The answer's words, or none when there is nobody to answer.
GVariant* DesktopNotifications::Ask(const char* method, GVariant* words) const {
    constexpr int patience = 500;                // milliseconds: the player is away, but not for long perhaps
    GError* error = nullptr;
    // Blocks the caller until the answer or the timeout. The call takes over the floating words;
    // the answer belongs to the caller, who must release it.
    GVariant* answer = g_dbus_connection_call_sync(bus, service, path, service, method, words, nullptr, G_DBUS_CALL_FLAGS_NONE,
                                                   patience, nullptr, &error);
    if (error) LogWarning("the desktop shows no notification: {}", error->message);
    g_clear_error(&error);
    return answer;
}

void DesktopNotifications::Show(const std::string& channel, const std::string& title, const std::string& text) {
    if (!bus) return;
    const char* actions[] = {"default", "Zindle", nullptr};
    // 0 replaces no earlier notification, the null gives an empty dictionary of hints, and -1
    // leaves the duration to the desktop.
    GVariant* words = g_variant_new("(susss^asa{sv}i)", "Zindle", 0u, "applications-games", title.c_str(), text.c_str(), actions, nullptr, -1);
    GVariant* answer = Ask("Notify", words);
    if (!answer) return;
    unsigned number = 0;
    g_variant_get(answer, "(u)", &number);
    g_variant_unref(answer);
    shown[number] = channel;
}

void DesktopNotifications::CancelAll() {
    // The map is emptied first, so a click heard later finds nothing.
    for (auto& [number, channel] : std::exchange(shown, {}))
        if (GVariant* answer = Ask("CloseNotification", g_variant_new("(u)", number))) g_variant_unref(answer);
}

void DesktopNotifications::Hear() {
    // False means don't wait: it handles what is pending and returns.
    while (g_main_context_iteration(nullptr, false)) {}
}
