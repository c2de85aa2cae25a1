/*
 * Wraps the clipboard, the browser and the network interface list in static calls on SDL and
 * POSIX. Headless runs skip the SDL calls, but a web address is still checked and recorded there,
 * so tests can read it.
 */
#include "Engine/Device/Device.h"

#include <SDL_clipboard.h>
#include <SDL_error.h>
#include <SDL_misc.h>
#include <ifaddrs.h>
#include <net/if.h>
namespace Engine {
void Device::SetClipboard(std::string text) {
  if (!headless && SDL_SetClipboardText(text.c_str()))
    throw std::runtime_error(std::string("cannot copy to the clipboard: ") + SDL_GetError());
}
void Device::OpenPage(std::string url) {
  if (!url.starts_with("https://") && !url.starts_with("http://"))
    throw std::invalid_argument("no web address: " + url);
  openedPages.push_back(url);
  if (!headless && SDL_OpenURL(url.c_str()))
    throw std::runtime_error("cannot open " + url + ": " + SDL_GetError());
}
bool Device::Online(std::string_view url) {
  if (flightMode) return false;
  for (auto own : {"http://127.", "http://localhost", "http://[::1]"})
    if (url.starts_with(own)) return true;
  ifaddrs* all = nullptr;
  if (getifaddrs(&all)) return true;  // not known: the request will tell
  bool online = false;
  // An entry may have no address at all, so the pointer is tested before its family is read.
  for (auto* i = all; i; i = i->ifa_next)
    online |= i->ifa_addr && (i->ifa_addr->sa_family == AF_INET || i->ifa_addr->sa_family == AF_INET6) &&
              (i->ifa_flags & IFF_RUNNING) && !(i->ifa_flags & IFF_LOOPBACK);
  freeifaddrs(all);
  return online;
}
// The headless flag, the version and the arguments stay as they are.
void Device::Reset() {
  flightMode = false;
  openedPages.clear();
  safeArea.Set({});
}
}  // namespace Engine
