"""What people are seen doing. Where there are two pictures of it, the game changes between them."""
import things
from bodies import Pose


def with_(*paint):
    def all_(d):
        for one in paint:
            one(d)
    return all_


SITS = dict(neck=(0, -162), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)))

POSES = {
    "stand": [Pose((-16, -196), (-20, -192), hidden=("near", "far"))],
    "talk": [Pose((-24, -190), (-78, -226)), Pose((-24, -190), (-86, -214))],
    "lead": [Pose((40, -176), (-44, -178), front=None, held=things.scabbard)],
    "sweep": [Pose((-24, -172), (-66, -206), neck=(-9, -274), held=things.broom((-40, -262), (-84, -48))),
              Pose((-44, -168), (-80, -200), neck=(-14, -272), held=things.broom((-62, -258), (-122, -48)))],
    "read": [Pose((-22, -104), (-62, -102), **SITS, front=things.book(-42, -112))],
    "sword": [Pose((8, -216), (-112, -246), neck=(-10, -264), waist=(4, -172), feet=((-60, -2), (64, 0)), behind=things.sword((-112, -246), (-212, -268))),
              Pose((58, -282), (-104, -212), neck=(0, -264), waist=(8, -172), feet=((-52, -2), (64, 0)), behind=things.sword((-104, -212), (-206, -176)))],
    "cook": [Pose((-66, -166), (-62, -178), neck=(-4, -274), held=things.apron, front=things.pot(-118, (-70, -172))),
             Pose((-78, -160), (-62, -178), neck=(-8, -273), held=things.apron, front=things.pot(-118, (-84, -168)))],
    "tea": [Pose((20, -84), (-44, -140), **SITS, behind=None, front=with_(things.cup(-50, -150), things.tea_table(-128)))],
    "drink": [Pose((34, -70), (-52, -132), **SITS, front=things.gourd(-58, -148))],
    "sleep": [Pose((-10, -82), (-30, -84), neck=(10, -156), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)), hidden=("near", "far"))],
    "rest": [Pose((-8, -84), (-44, -74), neck=(8, -158), waist=(2, -74), sits=True, feet=((-40, 0), (22, 0)), leg=True)],
    "write": [Pose((-50, -104), (-78, -70), **SITS, behind=things.desk(-104), front=things.brush(-50, -132))],
    "craft": [Pose((-6, -106), (-74, -108), **SITS, front=things.wicker)],
    "zither": [Pose((24, -98), (-62, -104), **SITS, held=things.zither), Pose((38, -94), (-46, -100), **SITS, held=things.zither)],
    "water": [Pose((60, -262), (-62, -262), feet=((-30, -2), (28, 0)), held=things.buckets(-268), bend=(0, 0)),
              Pose((60, -260), (-62, -260), neck=(0, -274), feet=((-18, 0), (18, -2)), held=things.buckets(-266, 5))],
    "wood": [Pose((12, -216), (-56, -180), neck=(-12, -270), behind=things.firewood)],
    "herbs": [Pose((12, -216), (-56, -180), neck=(-6, -274), behind=things.basket)],
    "crane": [Pose((-10, -190), (-74, -200), front=things.crane(-150))],
    "bowl": [Pose((-18, -206), (-44, -204), front=things.bowl(-32, -222))],
    "leave": [Pose((12, -216), (-58, -190), neck=(-4, -275), behind=with_(things.stick((-62, -246), (-74, 2)), things.bundle))],
    "stick": [Pose((30, -170), (-58, -190), neck=(-12, -266), behind=things.stick((-62, -212), (-66, 2)))],
}
