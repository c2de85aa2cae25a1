// A place in a list that is stepped through round and round.
#pragma once
#include <vector>

template <class Entry>
class RoundRobin {
 public:
  static constexpr int OUTSIDE = -1;  // forward leads to the first entry, back to the last
  RoundRobin() = default;
  RoundRobin(std::vector<Entry> entries, int index) : _entries(std::move(entries)), _index(index) {}

  bool empty() const { return _entries.empty(); }
  const Entry& Next() { return _entries[size_t(_index = _index < Count() - 1 ? _index + 1 : 0)]; }
  const Entry& Previous() { return _entries[size_t(_index = _index >= 1 ? _index - 1 : Count() - 1)]; }

 private:
  int Count() const { return int(_entries.size()); }
  std::vector<Entry> _entries;
  int _index = OUTSIDE;
};
