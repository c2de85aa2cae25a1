// The entries of the event settings by the names of their events, which must differ.
#pragma once
#include <map>
#include <stdexcept>
#include <string>
#include <vector>

template <class E>
std::map<std::string, E> SDEventsByName(const std::vector<E>& events) {
  std::map<std::string, E> byName;
  for (auto& event : events)
    if (!byName.emplace(event.EventName, event).second)
      throw std::invalid_argument("the event stands twice: " + event.EventName);
  return byName;
}
