// Lists any bonus: one row for each status that it adds to. The rows are kept and used again.
#pragma once
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Unit/StatusParamViewItem.h"

struct MstUnitStatusDescription;
struct Status;

class StatusParamView : public Engine::Component {
 public:
  HAS_FIELDS
  using ValueColor = StatusParamViewItem::ValueColor;
  // Fills a row itself; the value comes without its sign.
  using Override = std::function<void(const MstUnitStatusDescription&, Engine::Ptr<StatusParamViewItem>,
                                      const std::string& value)>;

  // Without a `root` new rows go below the view itself.
  void SetStatusParamItems(const Status& status, Engine::Ptr<Engine::SceneObject> root = {},
                           bool isContain0 = false, const Override& fill = {});
  void HideScrollItems() { _items.HideAll(); }
  void SetValueColor(ValueColor color);
  const std::vector<Engine::Ptr<StatusParamViewItem>>& StatusItems() const { return _items.All(); }

 private:
  Engine::Ptr<StatusParamViewItem> _statusItem;
  Engine::Ptr<Engine::SceneObject> _objEmpty;  // optional
  ViewPool<StatusParamViewItem> _items;
};
