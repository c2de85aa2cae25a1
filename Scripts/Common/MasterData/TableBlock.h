// The rows of one list of records side by side, read from a reply without a copy. Everything here is the same
// for all kinds of records, so that a file that uses many of them still compiles quickly.
#pragma once
#include <memory>
#include <new>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/MasterData/TableIndex.h"

struct RecordType {
  size_t size;
  Engine::Fields (*construct)(void* at);
  void (*destroy)(void* at);
};
template <class R>
inline constexpr RecordType RECORD_TYPE = {sizeof(R), [](void* at) { return (new (at) R)->GetFields(); },
                                           [](void* at) { static_cast<R*>(at)->~R(); }};

class TableBlock {
 public:
  // The elements of a list, or the values of a map; none for nil. What is no record is an error.
  static std::shared_ptr<TableBlock> Read(const RecordType& type, const Engine::Value& rows);
  TableBlock(const RecordType& type, size_t room);
  ~TableBlock();
  void* Next() {
    return _rows + _at.size() * _type.size;
  }  // the place of a row to be made, then counted by Added
  void Added() { _at.push_back(static_cast<char*>(Next())); }

  const char* rows() const { return _rows; }
  const char* const* at() const { return _at.data(); }
  size_t size() const { return _at.size(); }
  const TableIndex& IndexOf(const TableIndex::Fields& fields) const {
    return _indexes.Of(fields, _at.data(), int(_at.size()));
  }

 private:
  const RecordType& _type;
  char* _rows;
  std::vector<const char*> _at;
  TableIndexes _indexes;
};
