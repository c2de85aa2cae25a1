// A cell of the bag. A tap opens the window that tells of its kind of thing, or uses it.
#pragma once
#include "Engine/Engine.h"

struct BagDataInfo;
class CollectionIcon;
struct MstItem;

class BagItemIcon : public Engine::Component {
 public:
  HAS_FIELDS
  enum class ItemWindow {
    BOX,
    SELECT_EQUIPMENT,
    SELECT_ITEM,
    RANDOM_UNIT_CAMP,
    MEMORY_PIECE,
    SELL,
    CRYSTAL,
    DESCRIPTION
  };
  static ItemWindow WindowOf(const MstItem& item);

  void Set(const BagDataInfo& entry,
           Engine::Action<> reload);  // `reload` runs after whatever has changed the bag

 private:
  void SetItemIcon(const MstItem& item, int64_t amount);
  template <class Icon>
  Icon& DestroyOtherOrGetTargetIcon();
  static void OpenUserItemDescription(const MstItem& item, int64_t amount, Engine::Action<> reload);
  static void Open(const BagDataInfo& entry, Engine::Action<> reload);

  Engine::Ptr<Engine::Button> buttonItem;
  Engine::Ptr<Engine::SceneObject> rootIcon;
  Engine::Ptr<Engine::Label> textAmount;
  float iconScale = .728f;

  Engine::Ptr<CollectionIcon> _targetIcon;
};
