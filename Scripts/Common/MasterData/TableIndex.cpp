/*
 * Finds rows through a hash table made of two arrays of row numbers: _buckets holds the first row
 * of a chain, _next the one after it. First hashes the query just as the constructor hashed the
 * rows, and Matching then compares the values themselves, since different values can share a
 * bucket.
 */
#include "Scripts/Common/MasterData/TableIndex.h"

#include <bit>
#include <cstring>

namespace {
// A 4-byte field is widened with its sign, so -1 in a row equals -1 in a query.
int64_t ValueAt(const char* row, uint32_t offset, uint32_t size) {
  if (size == 8) {
    int64_t value;
    std::memcpy(&value, row + offset, 8);
    return value;
  }
  int32_t value;
  std::memcpy(&value, row + offset, 4);
  return value;
}
uint64_t Mix(uint64_t hash, int64_t value) { return (hash ^ uint64_t(value)) * 0x9e3779b97f4a7c15u; }
// The mask needs a power of two: 5 rows give bit_ceil(6) = 8 buckets and the mask 7.
size_t Bucket(uint64_t hash, size_t buckets) { return hash >> 20 & (buckets - 1); }
}  // namespace

TableIndex::TableIndex(const Fields& fields, const char* const* rows, int count)
    : fields(fields), _rows(rows), _buckets(std::bit_ceil(size_t(count) + 1), NONE), _next(count) {
  for (int row = count; row-- > 0;) {  // from the back, so that a walk meets the first row first
    uint64_t hash = 0;
    for (int i = 0; i < fields.count; ++i)
      hash = Mix(hash, ValueAt(rows[row], fields.offset[i], fields.size[i]));
    int& bucket = _buckets[Bucket(hash, _buckets.size())];
    _next[row] = bucket;
    bucket = row;
  }
}
int TableIndex::First(const Query& query) const {
  uint64_t hash = 0;
  for (int i = 0; i < fields.count; ++i) hash = Mix(hash, query.values[i]);
  return Matching(query, _buckets[Bucket(hash, _buckets.size())]);
}
// Tests the given row too, which is why Next passes in the follower.
int TableIndex::Matching(const Query& query, int row) const {
  for (; row != NONE; row = _next[row]) {
    bool same = true;
    for (int i = 0; same && i < fields.count; ++i)
      same = ValueAt(_rows[row], fields.offset[i], fields.size[i]) == query.values[i];
    if (same) break;
  }
  return row;
}

const TableIndex& TableIndexes::Of(const TableIndex::Fields& fields, const char* const* rows,
                                   int count) const {
  for (auto& index : _all)
    if (index->fields == fields) return *index;
  // Held by pointer, so references given out earlier survive when _all grows.
  return *_all.emplace_back(std::make_unique<TableIndex>(fields, rows, count));
}
