// Lists of records as the server sends them: `Table` for the game's master data, `RecordList` for the
// player's.
//
//   for (auto& skill : master.MASTER_SKILL_LIST) ...
//   master.MASTER_UNIT_LIST.Find(unitId)                                        by the key of the record
//   master.MASTER_EQUIPMENT_EXP_LIST.Find(&MstEquipmentExp::rank, 5, &MstEquipmentExp::level, 1)
//   for (auto& row : master.MASTER_UNIT_DIARY_STATUS.All(&MstUnitDiaryStatus::diary_id, id)) ...
//
// Every search takes constant time and answers the first match in the order of the list, or none.
#pragma once
#include <iterator>
#include <utility>

#include "Scripts/Common/MasterData/TableBlock.h"

class APIResult;

// The matches of a search, in the order of the list.
template <class R>
class Matches {
 public:
  struct Iterator {
    using value_type = R;
    using difference_type = std::ptrdiff_t;
    const Matches* all;
    int row;
    R& operator*() const { return *(R*)all->_rows[row]; }
    R* operator->() const { return &**this; }
    Iterator& operator++() { return row = all->_index->Next(all->_query, row), *this; }
    Iterator operator++(int) { return std::exchange(*this, {all, all->_index->Next(all->_query, row)}); }
    bool operator==(const Iterator& other) const { return row == other.row; }
  };
  Matches(const TableIndex* index, const TableIndex::Query& query, const char* const* rows)
      : _index(index), _query(query), _rows(rows) {}
  Iterator begin() const { return {this, _index ? _index->First(_query) : TableIndex::NONE}; }
  Iterator end() const { return {this, TableIndex::NONE}; }
  bool empty() const { return begin() == end(); }

 private:
  const TableIndex* _index;
  TableIndex::Query _query;
  const char* const* _rows;
};

// A master table: read-only, replaced as a whole, shared without copying. A copy keeps its rows.
template <class R>
class Table {
 public:
  using value_type = R;
  Table() = default;
  explicit Table(const Engine::Value& rows) : _block(TableBlock::Read(RECORD_TYPE<R>, rows)) {}
  Table(const APIResult&) = delete;  // `As<Table>()` of it: there one bad value costs no more than itself
  explicit Table(std::shared_ptr<const TableBlock> block) : _block(std::move(block)) {}
  Table(std::initializer_list<R> rows) : Table(Of(rows)) {}
  template <class Rows>
  static Table Of(const Rows& rows) {
    auto block = std::make_shared<TableBlock>(RECORD_TYPE<R>, rows.size());
    for (auto& row : rows) new (block->Next()) R(row), block->Added();
    return Table(block->size() ? std::move(block) : nullptr);
  }

  const R* begin() const { return _block ? (const R*)_block->rows() : nullptr; }
  const R* end() const { return begin() + size(); }
  size_t size() const { return _block ? _block->size() : 0; }
  bool empty() const { return !_block; }
  const R& operator[](size_t i) const { return begin()[i]; }
  const std::shared_ptr<const TableBlock>& Block() const { return _block; }

  const R* Find(int64_t key) const { return Find(R::KEY, key); }
  bool Contains(int64_t key) const { return Find(key); }
  template <class C, class F, class V, class... More>
  const R* Find(F C::* field, V value, More... more) const {
    if (!_block) return nullptr;
    TableIndex::Query query;
    query.Add(*begin(), field, value, more...);
    int row = _block->IndexOf(query.fields).First(query);
    return row == TableIndex::NONE ? nullptr : begin() + row;
  }
  template <class C, class F, class V, class... More>
  Matches<const R> All(F C::* field, V value, More... more) const {
    TableIndex::Query query;
    if (!_block) return {nullptr, query, nullptr};
    query.Add(*begin(), field, value, more...);
    return {&_block->IndexOf(query.fields), query, _block->at()};
  }

 private:
  std::shared_ptr<const TableBlock> _block;
};

// The player's records. They are shared: whoever holds one keeps it, even when a reply has replaced the list,
// and what one screen changes in a record the others see. Fields by which records are searched stay as they
// are.
template <class R>
class RecordList {
 public:
  using Ref = std::shared_ptr<R>;
  using value_type = Ref;
  RecordList() = default;
  RecordList(const APIResult&) = delete;  // as for a table
  explicit RecordList(const Engine::Value& rows) {
    if (auto block = TableBlock::Read(RECORD_TYPE<R>, rows)) {
      _records.reserve(block->size());
      for (size_t i = 0; i < block->size(); ++i) _records.push_back(Ref(block, (R*)block->at()[i]));
    }
  }
  explicit RecordList(std::vector<Ref> records) : _records(std::move(records)) {}
  static RecordList Of(std::vector<Ref> records) { return RecordList(std::move(records)); }
  RecordList(std::initializer_list<R> records) {
    for (auto& record : records) _records.push_back(std::make_shared<R>(record));
  }

  auto begin() const { return _records.begin(); }
  auto end() const { return _records.end(); }
  size_t size() const { return _records.size(); }
  bool empty() const { return _records.empty(); }
  const Ref& operator[](size_t i) const { return _records[i]; }
  const std::vector<Ref>& Records() const { return _records; }
  void Add(Ref record) { Changed(), _records.push_back(std::move(record)); }
  void Clear() { Changed(), _records.clear(); }
  template <class F>
  void RemoveIf(F unwanted) {
    Changed(), std::erase_if(_records, [&](auto& record) { return unwanted(*record); });
  }

  Ref Find(int64_t key) const { return Find(R::KEY, key); }
  bool Contains(int64_t key) const { return Find(key) != nullptr; }
  template <class C, class F, class V, class... More>
  Ref Find(F C::* field, V value, More... more) const {
    if (_records.empty()) return {};
    TableIndex::Query query;
    query.Add(*_records[0], field, value, more...);
    int row = Index(query).First(query);
    return row == TableIndex::NONE ? Ref() : _records[row];
  }
  template <class C, class F, class V, class... More>
  Matches<R> All(F C::* field, V value, More... more) const {
    TableIndex::Query query;
    if (_records.empty()) return {nullptr, query, nullptr};
    query.Add(*_records[0], field, value, more...);
    auto& index = Index(query);
    return {&index, query, _at.data()};
  }

 private:
  const TableIndex& Index(const TableIndex::Query& query) const {
    if (_at.empty())
      for (auto& record : _records) _at.push_back((const char*)record.get());
    return _indexes.Of(query.fields, _at.data(), int(_at.size()));
  }
  void Changed() {
    _indexes.Clear();
    _at.clear();
  }
  std::vector<Ref> _records;
  mutable std::vector<const char*> _at;
  TableIndexes _indexes;
};
