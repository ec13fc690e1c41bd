// Named values that script lines pass to each other. A save keeps roles and articles.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

// Declared by name only, so code that works with the roles or articles themselves includes their
// own headers.
class ArticleInstanceSP;
class RoleSP;

// The record classes below each answer with one of these; none of them answers with Null.
NAMED_ENUM(MemeoryDataType, Null, Int, Float, Double, String, RoleSp, RoleSpList, ArticleSp, ArticleSpList);

class IGameMemoryData : public AbstractSaveable {
  public:
    virtual MemeoryDataType DataType() const = 0;

    SAVED(Text, Key);                           // "[$Name]"
    SAVED_AS("DestroyedTag", bool, Destroyed);  // it counts as gone

  protected:
    using AbstractSaveable::AbstractSaveable;
};

// Record is the very class that derives from this, passed on to SaveablePojo. DataType() returns
// just the tag given here, so a new class needs a tag that fits its Value.
template <class Record, MemeoryDataType type>
class GameMemeoryData : public SaveablePojo<Record, IGameMemoryData> {
  public:
    MemeoryDataType DataType() const override { return type; }
};

class GameMemeoryIntData : public GameMemeoryData<GameMemeoryIntData, MemeoryDataType::Int> {
  public:
    GameMemeoryIntData();
    SAVED(int32_t, Value);
};

// Not interchangeable with the double: a key made by CreateFloat raises a CastError when it is
// asked for as GameMemeoryDoubleData.
class GameMemeoryFloatData : public GameMemeoryData<GameMemeoryFloatData, MemeoryDataType::Float> {
  public:
    GameMemeoryFloatData();
    SAVED(float, Value);
};

class GameMemeoryDoubleData : public GameMemeoryData<GameMemeoryDoubleData, MemeoryDataType::Double> {
  public:
    GameMemeoryDoubleData();
    SAVED(double, Value);
};

class GameMemeoryStringData : public GameMemeoryData<GameMemeoryStringData, MemeoryDataType::String> {
  public:
    GameMemeoryStringData();
    SAVED(Text, Value);
};

// GetRole and AllRoles look for this class, and SaveData puts it into MemoryRoles.
class GameMemeoryRoleSp : public GameMemeoryData<GameMemeoryRoleSp, MemeoryDataType::RoleSp> {
  public:
    GameMemeoryRoleSp();
    SAVED_CHILD(RoleSP, Value);
};

// A class of its own, not a kind of GameMemeoryRoleSp, so SaveData passes it over even in the Save
// store.
class GameMemeoryRoleSpList : public GameMemeoryData<GameMemeoryRoleSpList, MemeoryDataType::RoleSpList> {
  public:
    GameMemeoryRoleSpList();
    SAVED_LIST(RoleSP, Value);
};

// What GetArticle reads and what SaveData puts into MemoryArticle.
class GameMemeoryArticleSp : public GameMemeoryData<GameMemeoryArticleSp, MemeoryDataType::ArticleSp> {
  public:
    GameMemeoryArticleSp();
    SAVED_CHILD(ArticleInstanceSP, Value);
};

// GetArticle raises a CastError for it; the list has to be fetched with GetData and this class.
class GameMemeoryArticleSpList
    : public GameMemeoryData<GameMemeoryArticleSpList, MemeoryDataType::ArticleSpList> {
  public:
    GameMemeoryArticleSpList();
    SAVED_LIST(ArticleInstanceSP, Value);
};

}  // namespace Vellmoor
