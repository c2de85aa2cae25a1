// Finds rows by the values of some of their fields in constant time. Built when a combination of fields is
// first asked for; rows that hold the same values follow each other in the order of the list.
#pragma once
#include <cstdint>
#include <memory>
#include <type_traits>
#include <vector>

class TableIndex {
 public:
  static constexpr int MAX_FIELDS = 3, NONE = -1;
  struct Fields {  // where they lie in a row, and whether they have 8 bytes or 4
    uint32_t offset[MAX_FIELDS] = {}, size[MAX_FIELDS] = {};
    int count = 0;
    bool operator==(const Fields&) const = default;
  };
  struct Query {
    Fields fields;
    int64_t values[MAX_FIELDS] = {};
    template <class R, class C, class F, class V, class... More>
    void Add(const R& row, F C::* field, V value, More... more) {
      static_assert((std::is_integral_v<F> || std::is_enum_v<F>) && (sizeof(F) == 4 || sizeof(F) == 8));
      fields.offset[fields.count] = uint32_t((const char*)&(row.*field) - (const char*)&row);
      fields.size[fields.count] = sizeof(F);
      values[fields.count++] = int64_t(value);
      if constexpr (sizeof...(More)) Add(row, more...);
    }
  };

  TableIndex(const Fields& fields, const char* const* rows, int count);
  const Fields fields;
  int First(const Query& query) const;  // NONE when there is no such row
  int Next(const Query& query, int row) const { return Matching(query, _next[row]); }

 private:
  int Matching(const Query& query, int row) const;
  const char* const* _rows;
  std::vector<int> _buckets, _next;
};

// The indexes of one list.
class TableIndexes {
 public:
  TableIndexes() = default;
  TableIndexes(const TableIndexes&) {}  // a copy of a list makes its own
  TableIndexes(TableIndexes&&) = default;
  TableIndexes& operator=(TableIndexes other) { return _all.swap(other._all), *this; }
  const TableIndex& Of(const TableIndex::Fields& fields, const char* const* rows, int count) const;
  void Clear() { _all.clear(); }

 private:
  mutable std::vector<std::unique_ptr<TableIndex>> _all;
};
