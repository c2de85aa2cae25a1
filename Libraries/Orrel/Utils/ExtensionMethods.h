// Helpers around the engine's and the language's types. Most are names for what the engine does itself.
#pragma once
#include "Engine/Data/Json.h"
#include "Engine/Draw/Picture.h"
#include "Engine/Engine.h"

namespace Engine {
// Named here without their headers, as the declarations below only take them by reference; code
// that looks inside them belongs in the .cpp file.
class Animator;
class ScrollView;
}  // namespace Engine

// Static helpers grouped by subject. The short ones are written out here, the templates because
// they must be, and the rest is in the .cpp file.
struct ExtensionMethods {
  using Object = Engine::Ptr<Engine::SceneObject>;

  // ---- the tree
  static Object FindInChildren(Object object, std::string_view name) { return object->Find(name); }
  // Gives null when no object of that name is found, so callers must test the result before using
  // it.
  template <class T>
  static Engine::Ptr<T> FindComponent(Object object, std::string_view name) {
    auto found = object->Find(name);
    return found ? found->Get<T>() : nullptr;
  }
  // The names from below `root` down to the object; from the top when `root` is none of its parents.
  static std::string GetHierarchyPath(Object object, Object root, bool includeRootName,
                                      std::string_view separator = "/");
  // A null root is never met on the way up, so the path starts at the topmost parent.
  static std::string GetHierarchyPath(Object object, std::string_view separator = "/") {
    return GetHierarchyPath(object, nullptr, false, separator);
  }
  // Looks the name up once and leaves the work to the overload that takes a number.
  static void SetLayer(Object object, std::string_view layerName, bool isSetChildren) {
    SetLayer(object, Engine::Layers::Number(layerName), isSetChildren);
  }
  // Chooses between the object's SetLayer and writing its own layer field alone. The cast to void
  // gives both arms of the conditional the same type.
  static void SetLayer(Object object, int layer, bool isSetChildren) {
    isSetChildren ? object->SetLayer(layer) : void(object->layer = layer);
  }
  static void SetLayerInChildren(Object object, int layer) { object->SetLayer(layer); }
  static std::vector<Object> GetChildren(Object object) { return object->children(); }

  // ---- pictures; rectangles count from the lower left corner
  static Engine::Rect ClipRectMiddleCenter(const Engine::Picture& texture, int width, int height,
                                           int paddingH = 0, int paddingV = 0);
  static Engine::Rect ClipRectMiddleCenter(const Engine::Picture& texture, const std::vector<int>& clip);
  static Engine::Picture CreateNativeSizeSprite(const Engine::Picture& texture, Engine::Border border = {});
  static Engine::Picture CreateClippedSprite(const Engine::Picture& texture, Engine::Rect clip,
                                             Engine::Border border = {});
  // Cuts a piece of the given size from the middle, moved by the padding, without the caller
  // having to work out the rectangle.
  static Engine::Picture CreateClippedSprite(const Engine::Picture& texture, int width, int height,
                                             int paddingH = 0, int paddingV = 0, Engine::Border border = {}) {
    return CreateClippedSprite(texture, ClipRectMiddleCenter(texture, width, height, paddingH, paddingV),
                               border);
  }

  // ---- rectangles
  static void SetAnchor(Engine::Element& rect, float minX, float minY, float maxX, float maxY) {
    rect.SetAnchors(minX, minY, maxX, maxY);
  }
  static void SetOffset(Engine::Element& rect, float minX, float minY, float maxX, float maxY) {
    rect.SetOffsets({minX, minY}, {maxX, maxY});
  }
  // The scroll position (1 top, 0 bottom) that brings an item into view.
  static float GetVerticalPositionOnItem(Engine::ScrollView& scrollView, Engine::Element& item);

  // ---- animations
  static float GetNormalizedTime(const Engine::Animator& animator,
                                 int layerIndex);                               // of the state being entered
  static float GetFixedTime(const Engine::Animator& animator, int layerIndex);  // in seconds
  static void SetEffectUpdateModeInChildren(Object object, bool isUnscaledTime);
  static void SetEffectTimeScaleInChildren(Object object, float timeScale);

  // ---- maps and lists
  template <class Map, class Key>
  static auto GetOrDefault(const Map& dictionary, const Key& key) {
    using Value = std::decay_t<decltype(dictionary.begin()->second)>;
    // Picks the lookup at compile time: maps whose Find gives something like a pointer take the
    // first branch, those in the manner of std::map the second. Either way a missing key gives a
    // default-made value, and the result is a copy, so changing it leaves the map alone.
    if constexpr (requires { *dictionary.Find(key); }) {
      auto* value = dictionary.Find(key);
      return value ? *value : Value();
    } else {
      auto it = dictionary.find(key);
      return it == dictionary.end() ? Value() : it->second;
    }
  }
  // Adds the item if it is absent, else removes the first one equal to it. With duplicates the
  // others stay: toggling 1 in {1, 2, 1} leaves {2, 1}.
  template <class T>
  static void Toggle(std::vector<T>& list, const T& item) {
    auto it = std::ranges::find(list, item);
    if (it == list.end())
      list.push_back(item);
    else
      list.erase(it);
  }
  // Items in the order of the fields at paths such as "unit.level": `OrderBy(items, "a").ThenBy("b")`.
  template <class T>
  class Ordered : public std::vector<T> {
   public:
    // Takes the items as they are, with no keys yet; sorting starts with the first ThenBy.
    explicit Ordered(std::vector<T> items) : std::vector<T>(std::move(items)) {}
    // Returns a new sorted list and leaves this one unchanged, so the result must be used.
    Ordered ThenBy(std::string propertyPath) const { return With({std::move(propertyPath), false}); }
    Ordered ThenByDescending(std::string propertyPath) const { return With({std::move(propertyPath), true}); }

   private:
    struct Key {
      std::string path;
      bool isDescending;
    };
    // Copies the list, adds the key behind the earlier ones and sorts everything again by all of
    // them. For (a, b) pairs (1, 2), (1, 1), (0, 5), ordering by a gives (0, 5), (1, 2), (1, 1);
    // ThenBy b then turns the last two round.
    Ordered With(Key key) const {
      Ordered next = *this;
      next._keys.push_back(std::move(key));
      // Stable, so items equal in all keys keep the order they had before.
      std::ranges::stable_sort(next, [&](const T& a, const T& b) {
        // The first key that differs decides, and later ones count only on a tie. Descending swaps
        // the operands rather than negating the result, since equal items must compare as false
        // both ways for the sort to be valid.
        for (auto& [path, isDescending] : next._keys) {
          // Each comparison writes both items' fields out and reads them back for every key it
          // reaches, so long lists are costly. T must offer GetFields().
          auto x = KeyAt(a.GetFields(), path), y = KeyAt(b.GetFields(), path);
          if (x != y) return isDescending ? y < x : x < y;
        }
        return false;
      });
      return next;
    }
    // Most important first. They travel with the list, which is how a later ThenBy knows the
    // earlier keys.
    std::vector<Key> _keys;
  };
  // The items come by value, so a list passed without std::move keeps its order at the caller.
  template <class T>
  static Ordered<T> OrderBy(std::vector<T> items, const std::string& propertyPath) {
    return Ordered<T>(std::move(items)).ThenBy(propertyPath);
  }
  template <class T>
  static Ordered<T> OrderByDescending(std::vector<T> items, const std::string& propertyPath) {
    return Ordered<T>(std::move(items)).ThenByDescending(propertyPath);
  }

 private:
  static std::pair<double, std::string> KeyAt(const Engine::Fields& fields, const std::string& propertyPath);
};

struct ArrayExtensions {
  // Works on its own copy and returns it; the caller's list is not reordered unless it was moved
  // in.
  template <class T>
  static std::vector<T> Shuffle(std::vector<T> items) {
    Engine::Random::Shared().Shuffle(items);
    return items;
  }
  // Shuffles first and then keeps the head, so no element is drawn twice. The amount is held
  // within the list: 5 out of 3 items gives all 3, and -1 gives none.
  template <class T>
  static std::vector<T> GetRandomSample(std::vector<T> items, int amount) {
    items = Shuffle(std::move(items));
    items.resize(std::clamp(amount, 0, int(items.size())));
    return items;
  }
  template <class Range>
  static std::string ToStringCsv(const Range& sequence) {
    return Engine::Join(",", sequence);
  }
};

struct LinqExtension {
  // Relies on each group holding at least one item. The result follows the order in which GroupBy
  // hands out its groups.
  template <class T, class F>
  static std::vector<T> DistinctBy(const std::vector<T>& sequence, F keySelector) {  // the first of each key
    std::vector<T> first;
    for (auto& [key, items] : Engine::GroupBy(sequence, keySelector)) first.push_back(items[0]);
    return first;
  }
};

struct GetComponentExtension {
  // The out parameter is overwritten even when nothing is found, so an earlier value in it is
  // lost.
  template <class T>
  static bool TryGetComponentInParent(ExtensionMethods::Object object,
                                      Engine::Ptr<T>& found) {  // active ones only
    found = object->GetInParents<T>(false);
    return bool(found);
  }
};

struct RichTextExtension {
  static void SetFadeFromLeft(Engine::Label& text, float percent);  // 0 hidden, 1 fully shown
};
