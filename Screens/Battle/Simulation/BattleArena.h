// Everything that a battle makes while it runs lives until the battle is freed, so that old effects, damages
// and units can be named at any time.
#pragma once
#include <memory_resource>
#include <type_traits>
#include <utility>

class BattleArena {
 public:
  BattleArena() = default;
  BattleArena(const BattleArena&) = delete;
  ~BattleArena() {
    while (_last) {
      Entry* entry = _last;
      _last = entry->previous;
      entry->destroy(entry + 1);
    }
  }
  template <class T, class... Args>
  T* New(Args&&... args) {
    static_assert(alignof(T) <= alignof(Entry));
    if constexpr (std::is_trivially_destructible_v<T>) {
      return new (_memory.allocate(sizeof(T), alignof(T))) T(std::forward<Args>(args)...);
    } else {
      auto* entry = static_cast<Entry*>(_memory.allocate(sizeof(Entry) + sizeof(T), alignof(Entry)));
      T* object = new (entry + 1) T(std::forward<Args>(args)...);
      entry->previous = _last;
      entry->destroy = [](void* at) { static_cast<T*>(at)->~T(); };
      _last = entry;
      return object;
    }
  }

 private:
  struct alignas(std::max_align_t) Entry {
    Entry* previous;
    void (*destroy)(void* object);
  };
  std::pmr::monotonic_buffer_resource _memory{64 * 1024};
  Entry* _last = nullptr;
};
