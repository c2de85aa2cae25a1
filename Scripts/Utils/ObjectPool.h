// Objects that are used again instead of being made anew, and lists and maps kept that way.
// Offered: nothing here uses it.
#pragma once
#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Map.h"

template <class T>
class ObjectPool {
 public:
  using Object = std::shared_ptr<T>;
  explicit ObjectPool(std::function<void(T&)> onGet = {}, std::function<void(T&)> onRelease = {})
      : _onGet(std::move(onGet)), _onRelease(std::move(onRelease)) {}
  int CountAll() const { return _countAll; }
  int CountInactive() const { return int(_stack.size()); }
  int CountActive() const { return CountAll() - CountInactive(); }
  Object Get() {
    if (_stack.empty()) {
      _stack.push_back(std::make_shared<T>());
      ++_countAll;
    }
    Object object = std::move(_stack.back());
    _stack.pop_back();
    if (_onGet) _onGet(*object);
    return object;
  }
  void Release(Object object) {  // a second time does nothing
    if (std::find(_stack.begin(), _stack.end(), object) != _stack.end()) return;
    if (_onRelease) _onRelease(*object);
    _stack.push_back(std::move(object));
  }

 private:
  std::vector<Object> _stack;
  std::function<void(T&)> _onGet, _onRelease;
  int _countAll = 0;
};

template <class Container>
struct ContainerPool {  // one for each type; what comes back is emptied
  using Object = std::shared_ptr<Container>;
  static ObjectPool<Container>& Pool() {
    static ObjectPool<Container> pool({}, [](Container& c) { c.clear(); });
    return pool;
  }
  static Object Get() { return Pool().Get(); }
  static Object Get(const Container& content) {
    auto object = Get();
    *object = content;
    return object;
  }
  static void Release(Object object) { Pool().Release(std::move(object)); }
};
template <class T>
using ListPool = ContainerPool<std::vector<T>>;
template <class K, class V>
using DictionaryPool = ContainerPool<Engine::Map<K, V>>;

template <class T>
struct DataTableContainer {  // a data asset that is one list
  std::vector<T> DataList;
  FIELDS(DataList)
};
