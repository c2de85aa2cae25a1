/*
 * Keeps the rows of a list in one raw allocation. Read makes the block once the count is known,
 * then constructs each row at Next and counts it with Added.
 */
#include "Scripts/Common/MasterData/TableBlock.h"

TableBlock::TableBlock(const RecordType& type, size_t room)
    : _type(type), _rows(static_cast<char*>(::operator new(type.size* room))) {
  _at.reserve(room);
}
TableBlock::~TableBlock() {
  // Placement new made the rows, so their destructors must run before the memory goes.
  for (auto* row : _at) _type.destroy(const_cast<char*>(row));
  ::operator delete(_rows);
}

std::shared_ptr<TableBlock> TableBlock::Read(const RecordType& type, const Engine::Value& rows) {
  std::shared_ptr<TableBlock> block;
  if (rows.IsNil()) return block;
  Engine::ReadEach(
      rows, [&](size_t count) { block = std::make_shared<TableBlock>(type, count); },
      [&] {
        auto fields = type.construct(block->Next());
        // Counted only after construct has returned, so a row whose constructor throws is not
        // destroyed later.
        block->Added();
        return fields;
      });
  return block && block->size() ? block : nullptr;
}
