// A short list of units. Lists are made for every choice of targets, so up to 16 units need no heap.
#pragma once
#include <algorithm>
#include <memory>

class BattleUnit;

template <class T, int inlineSize>
class ShortList {  // of plain values
 public:
  ShortList() = default;
  template <class It>
  ShortList(It from, It to) {
    for (; from != to; ++from) push_back(*from);
  }
  ShortList(const ShortList& o) { Assign(o); }
  ShortList& operator=(const ShortList& o) {
    if (this != &o) Assign(o);
    return *this;
  }
  T* begin() { return _data; }
  T* end() { return _data + _size; }
  const T* begin() const { return _data; }
  const T* end() const { return _data + _size; }
  int size() const { return _size; }
  bool empty() const { return _size == 0; }
  T& operator[](int i) { return _data[i]; }
  const T& operator[](int i) const { return _data[i]; }
  T& front() { return _data[0]; }
  void push_back(T v) {
    if (_size == _capacity) Grow(_capacity * 2);
    _data[_size++] = v;
  }
  void clear() { _size = 0; }
  void Cut(int size) {
    if (size < _size) _size = size;
  }
  template <class F>
  void RemoveIf(F&& gone) {
    _size = int(std::remove_if(begin(), end(), gone) - begin());
  }
  bool Contains(T v) const { return std::find(begin(), end(), v) != end(); }

 private:
  void Assign(const ShortList& o) {
    if (o._size > _capacity) Grow(o._size);
    std::copy(o.begin(), o.end(), _data);
    _size = o._size;
  }
  void Grow(int capacity) {
    auto more = std::make_unique<T[]>(capacity);
    std::copy(begin(), end(), more.get());
    _heap = std::move(more);
    _data = _heap.get();
    _capacity = capacity;
  }
  T _inline[inlineSize];
  std::unique_ptr<T[]> _heap;
  T* _data = _inline;
  int _size = 0, _capacity = inlineSize;
};

class UnitList : public ShortList<BattleUnit*, 16> {
 public:
  using ShortList::ShortList;
};

// A copy to walk while the list itself may change: later entries are not visited, removed ones still are.
template <class T>
class Snapshot : public ShortList<T*, 32> {
 public:
  template <class List>
  explicit Snapshot(const List& list) : ShortList<T*, 32>(list.begin(), list.end()) {}
};
