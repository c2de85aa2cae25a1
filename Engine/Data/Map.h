// A map that keeps the order in which keys were added and finds them in constant time. Entries stay where
// they are until they are removed: pointers to them outlive any other change.
#pragma once
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <iterator>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

namespace Engine {

struct KeyError : std::out_of_range {  // a key that is missing, or one that is there already
  using out_of_range::out_of_range;
};

template <class K>
size_t HashOf(const K& key) {
  if constexpr (std::is_enum_v<K> || std::is_integral_v<K>)
    return size_t(key) * 0x9e3779b97f4a7c15u;
  else if constexpr (requires { std::tuple_size<K>::value; })
    return std::apply(
        [](const auto&... part) {
          size_t hash = 0;
          ((hash = (hash ^ HashOf(part)) * 0x9e3779b97f4a7c15u), ...);
          return hash;
        },
        key);
  else if constexpr (std::is_convertible_v<const K&, std::string_view>)
    return std::hash<std::string_view>()(key) * 0x9e3779b97f4a7c15u;
  else
    return std::hash<K>()(key) * 0x9e3779b97f4a7c15u;
}
template <class K>
std::string KeyText(const K& key) {
  if constexpr (std::is_convertible_v<const K&, std::string_view>)
    return std::string(std::string_view(key));
  else if constexpr (std::is_enum_v<K> || std::is_integral_v<K>)
    return std::to_string((long long)key);
  else
    return "key";
}

template <class K, class V>
class Map {
 public:
  using Entry = std::pair<const K, V>;
  using key_type = K;
  using mapped_type = V;
  using value_type = Entry;
  // Texts are looked up by anything that can be viewed as one.
  using Lookup = std::conditional_t<std::is_same_v<K, std::string>, std::string_view, const K&>;

 private:
  struct Node {
    Entry entry;
    size_t hash;
    Node *previous, *next = nullptr, *chain = nullptr;
    template <class... A>
    Node(K&& key, size_t h, Node* last, A&&... value)
        : entry(std::piecewise_construct, std::forward_as_tuple(std::move(key)),
                std::forward_as_tuple(std::forward<A>(value)...)),
          hash(h),
          previous(last) {}
  };
  template <class E>
  struct Iterator {
    using iterator_category = std::bidirectional_iterator_tag;
    using value_type = Entry;
    using difference_type = std::ptrdiff_t;
    using pointer = E*;
    using reference = E&;
    Node* node = nullptr;
    Node* last = nullptr;  // where -- goes from the end
    E& operator*() const { return node->entry; }
    E* operator->() const { return &node->entry; }
    Iterator& operator++() { return node = node->next, *this; }
    Iterator operator++(int) { return std::exchange(*this, {node->next, last}); }
    Iterator& operator--() { return node = node ? node->previous : last, *this; }
    Iterator operator--(int) { return std::exchange(*this, {node ? node->previous : last, last}); }
    bool operator==(const Iterator& other) const { return node == other.node; }
    operator Iterator<const E>() const
      requires(!std::is_const_v<E>)
    {
      return {node, last};
    }
  };

 public:
  using iterator = Iterator<Entry>;
  using const_iterator = Iterator<const Entry>;

  Map() = default;
  Map(std::initializer_list<std::pair<K, V>> entries) {  // a repeated key is an error
    for (auto& [key, value] : entries) Add(key, value);
  }
  Map(const Map& other) { Append(other); }
  Map(Map&& other) noexcept { Swap(other); }
  Map& operator=(Map other) noexcept { return Swap(other), *this; }
  ~Map() { clear(); }

  iterator begin() { return {_first, _last}; }
  iterator end() { return {nullptr, _last}; }
  const_iterator begin() const { return {_first, _last}; }
  const_iterator end() const { return {nullptr, _last}; }
  size_t size() const { return _size; }
  bool empty() const { return !_size; }
  void clear() {
    for (Node* node = std::exchange(_first, nullptr); node;) delete std::exchange(node, node->next);
    _last = nullptr;
    _size = 0;
    _table.clear();
  }

  V* Find(Lookup key) { return Value(Seek(key)); }
  const V* Find(Lookup key) const { return Value(Seek(key)); }
  bool Contains(Lookup key) const { return Seek(key); }
  V& At(Lookup key) { return Must(Seek(key), key); }  // a missing key is an error
  const V& At(Lookup key) const { return Must(Seek(key), key); }
  V Get(Lookup key, V fallback = {}) const {
    auto* value = Find(key);
    return value ? *value : std::move(fallback);
  }
  V& operator[](K key) {  // adds a missing key
    size_t hash = HashOf(key);
    Node* node = Seek(key, hash);
    return (node ? node : Insert(std::move(key), hash))->entry.second;
  }
  // Replaces the value of a key that is there already; the key keeps its place.
  V& Set(K key, V value) { return (*this)[std::move(key)] = std::move(value); }
  V& Add(K key, V value) {  // a key that is there already is an error
    auto* added = TryAdd(key, std::move(value));
    if (!added) throw KeyError("key added twice: " + KeyText(key));
    return *added;
  }
  V* TryAdd(K key, V value) {  // none when the key is there already
    size_t hash = HashOf(key);
    if (Seek(key, hash)) return nullptr;
    return &Insert(std::move(key), hash, std::move(value))->entry.second;
  }
  bool Remove(Lookup key) {
    Node* node = Seek(key);
    if (node) Erase(node);
    return node;
  }
  template <class F>
  size_t RemoveIf(F unwanted) {  // unwanted(key, value)
    size_t before = _size;
    for (Node* node = _first; node;) {
      Node* next = node->next;
      if (unwanted(node->entry.first, node->entry.second)) Erase(node);
      node = next;
    }
    return before - _size;
  }
  const Entry& First() const { return _first ? _first->entry : throw KeyError("empty map"); }
  std::vector<K> Keys() const {
    std::vector<K> keys;
    keys.reserve(_size);
    for (auto& [key, value] : *this) keys.push_back(key);
    return keys;
  }
  std::vector<V> Values() const {
    std::vector<V> values;
    values.reserve(_size);
    for (auto& [key, value] : *this) values.push_back(value);
    return values;
  }
  friend bool operator==(const Map& a, const Map& b) {  // the same entries, in any order
    if (a._size != b._size) return false;
    for (auto& [key, value] : a) {
      auto* other = b.Find(key);
      if (!other || !(*other == value)) return false;
    }
    return true;
  }

 private:
  static constexpr size_t SMALL = 8;  // up to here a walk beats a table
  static V* Value(Node* node) { return node ? &node->entry.second : nullptr; }
  static V& Must(Node* node, Lookup key) {
    return node ? node->entry.second : throw KeyError("no such key: " + KeyText(key));
  }
  Node* Seek(Lookup key) const { return _size ? Seek(key, HashOf(key)) : nullptr; }
  Node* Seek(Lookup key, size_t hash) const {
    if (_table.empty()) {
      for (Node* node = _first; node; node = node->next)
        if (node->hash == hash && node->entry.first == key) return node;
    } else {
      for (Node* node = Slot(hash); node; node = node->chain)
        if (node->hash == hash && node->entry.first == key) return node;
    }
    return nullptr;
  }
  Node* const& Slot(size_t hash) const { return _table[(hash >> 20) & (_table.size() - 1)]; }
  Node*& Slot(size_t hash) { return _table[(hash >> 20) & (_table.size() - 1)]; }
  template <class... A>
  Node* Insert(K key, size_t hash, A&&... value) {
    Node* node = new Node(std::move(key), hash, _last, std::forward<A>(value)...);
    (_last ? _last->next : _first) = node;
    _last = node;
    if (++_size <= SMALL) return node;
    if (_size > _table.size()) {
      _table.assign(_table.empty() ? 32 : _table.size() * 2, nullptr);
      for (Node* each = _first; each; each = each->next) Link(each);
    } else
      Link(node);
    return node;
  }
  void Link(Node* node) { node->chain = std::exchange(Slot(node->hash), node); }
  void Erase(Node* node) {
    if (!_table.empty()) {
      Node** at = &Slot(node->hash);
      while (*at != node) at = &(*at)->chain;
      *at = node->chain;
    }
    (node->previous ? node->previous->next : _first) = node->next;
    (node->next ? node->next->previous : _last) = node->previous;
    --_size;
    delete node;
  }
  void Append(const Map& other) {
    for (auto& [key, value] : other) Insert(key, HashOf(key), value);
  }
  void Swap(Map& other) noexcept {
    std::swap(_first, other._first);
    std::swap(_last, other._last);
    std::swap(_size, other._size);
    _table.swap(other._table);
  }

  Node *_first = nullptr, *_last = nullptr;
  size_t _size = 0;
  std::vector<Node*> _table;
};

}  // namespace Engine
