/*
 * Keeps the current values next to two lists of unsent changes, one of set keys and one of removed
 * keys. Set and Remove move a key from one list to the other, so it is never pending in both.
 */
#include "Scripts/Common/UserData/UserSharedPrefs.h"

#include "Engine/Data/Text.h"

void UserSharedPrefs::Init(const APIResult& reply) {
  _values.clear();
  ForgetPending();
  for (auto& entry : reply["UserSharedPrefs"].Rows()) _values.Set(entry["k"].Or(""), entry["v"]);
}
void UserSharedPrefs::Set(std::string key, Value value) {
  // Tab separates keys and values in the text that is sent, so one inside either would shift all
  // that follows.
  if ((key + value.ToText()).find('\t') != std::string::npos)
    throw std::invalid_argument("shared preferences cannot hold tabs: " + key);
  _values.Set(key, value);
  _deleted.Remove(key);
  _added.Set(std::move(key), {std::move(value), ++_changes});
}
void UserSharedPrefs::Remove(std::string key) {
  _values.Remove(key);
  _added.Remove(key);
  _deleted.Set(std::move(key), ++_changes);
}
std::string UserSharedPrefs::GetAddKeyValueToSend() const {
  std::vector<std::string> parts;
  for (auto& [key, change] : _added) {
    parts.push_back(key);
    parts.push_back(change.first.ToText());
  }
  return Engine::Join("\t", parts);
}
std::string UserSharedPrefs::GetDeleteKeyToSend() const { return Engine::Join("\t", _deleted.Keys()); }
void UserSharedPrefs::ClearSentData(int64_t changes) {
  // If a request noted 5 and the key was set again as change 6, confirming 5 leaves it pending.
  _added.RemoveIf([&](auto&, auto& change) { return change.second <= changes; });
  _deleted.RemoveIf([&](auto&, int64_t change) { return change <= changes; });
}
void UserSharedPrefs::ForgetPending() {
  _added.clear();
  _deleted.clear();
}
