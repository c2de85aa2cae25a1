// A recycling list of records, with a notice in its place while there are none.
#pragma once
#include "Engine/Engine.h"

class CachedVerticalList;

class GuildRowList : public Engine::Component {
 public:
  HAS_FIELDS
  // `fill` gets the component of a row and its record, whenever the row is given a place.
  template <class Row, class Record, class Fill>
  void Show(std::vector<Record> records, Fill fill) {
    const int count = int(records.size());
    Show(count, [records = std::move(records), fill](Engine::Ptr<Engine::Element> view, int index) {
      std::invoke(fill, *view->Get<Row>(), records[index]);
    });
  }
  template <class Row, class Record>
  void Show(std::vector<Record> records) {
    Show<Row>(std::move(records), [](Row& row, const Record& record) { row.Init(record); });
  }

 private:
  using ShowItem = std::function<void(Engine::Ptr<Engine::Element>, int)>;
  void Show(int count, ShowItem showItem);

  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<Engine::SceneObject> _rowTemplate, _rootNotExist;
  ShowItem _showItem;
};
