"""What people are seen doing. Where there are two pictures of it, the game changes between them."""
import things
from bathing import Bather, Paddler
from bodies import Pose
from seated import Seat


def with_(*paint):
    def all_(d):
        for one in paint:
            one(d)
    return all_


FIGHTS = dict(neck=(-10, -264), waist=(4, -172), feet=((-58, -2), (62, 0)))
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
    "forge": [Pose((-74, -124), (-72, -232), neck=(-8, -272), held=things.apron, behind=things.hammer((-72, -232), (-114, -276)), front=things.anvil(-132, (-74, -124))),
              Pose((-74, -124), (-92, -176), neck=(-14, -268), held=things.apron, behind=things.hammer((-92, -176), (-142, -128)), front=things.anvil(-132, (-74, -124), struck=True))],
    "tea": [Pose((20, -84), (-44, -140), **SITS, behind=None, front=with_(things.cup(-50, -150), things.tea_table(-128)))],
    "drink": [Pose((34, -70), (-52, -132), **SITS, front=things.gourd(-58, -148))],
    "sleep": [Pose((-10, -82), (-30, -84), neck=(10, -156), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)), hidden=("near", "far"))],
    "sit": [Pose((10, -84), (-44, -74), **SITS)],
    "bathe": [Bather(), Bather(3)],
    "paddle": [Paddler(), Paddler(14)],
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
    "part": [Pose((12, -216), (-58, -190), neck=(-4, -275), feet=((-34, -2), (34, -6)), behind=with_(things.stick((-62, -246), (-74, 2)), things.bundle), front=things.scarf)],
    "stick": [Pose((30, -170), (-58, -190), neck=(-12, -266), behind=things.stick((-62, -212), (-66, 2)))],

    # At a table. Whoever sits on its other side is turned round, and what one holds out the other takes.
    "eat": [Seat((-44, -250), (-66, -252), things.rice(-70, -268), things.chopsticks((-44, -254), (-66, -288)), knees=True),
            Seat((-40, -222), (-84, -222), things.rice(-88, -238), things.chopsticks((-40, -226), (-74, -258)), knees=True)],
    "tell": [Seat((-84, -226), (-116, -250), things.chopsticks((-114, -254), (-152, -282)), things.rice(-88, -242), knees=True),
             Seat((-80, -220), (-124, -234), things.chopsticks((-122, -238), (-166, -248)), things.rice(-84, -236), knees=True)],
    "gulp": [Seat((-44, -262), (-72, -268), things.rice(-62, -284, 0.7)), Seat((-48, -250), (-78, -254), things.rice(-70, -270, 0.4))],
    "offer": [Seat((-112, -224), (-144, -226), front=things.rice(-140, -242)), Seat((-98, -220), (-130, -222), front=things.rice(-126, -238))],
    "accept": [Seat((-104, -226), (-140, -234)), Seat((-92, -232), (-126, -240))],
    "ladle": [Seat((-30, -206), (-118, -226), things.ladle((-34, -212), (8, -150)), things.rice(-122, -242), stands=True),
              Seat((-34, -214), (-106, -220), things.ladle((-38, -220), (2, -158)), things.rice(-110, -236), stands=True)],
    "count": [Seat((-58, -206), (-118, -262), front=things.rice(-62, -222), stands=True), Seat((-58, -206), (-124, -246), front=things.rice(-62, -222), stands=True)],

    # In a fight, each with what he has.
    "knife": [Pose((10, -204), (-84, -262), **FIGHTS, behind=things.cleaver((-84, -262), (-134, -322))),
              Pose((26, -232), (-110, -196), **FIGHTS, behind=things.cleaver((-110, -196), (-196, -172)))],
    "dagger": [Pose((-2, -196), (-108, -222), **FIGHTS, behind=things.dagger((-108, -222), (-166, -234))),
               Pose((40, -250), (-86, -194), **FIGHTS, behind=things.dagger((-86, -194), (-146, -186)))],
    "spear": [Pose((16, -190), (-84, -210), **FIGHTS, held=things.spear((126, -168), (-212, -236))),
              Pose((44, -190), (-56, -206), **FIGHTS, held=things.spear((176, -172), (-168, -226)))],
    "cudgel": [Pose((8, -186), (-72, -226), **FIGHTS, held=things.stick((92, -144), (-168, -276))),
               Pose((24, -200), (-78, -200), **FIGHTS, held=things.stick((146, -204), (-198, -198)))],
    "whip": [Pose((10, -204), (-96, -258), **FIGHTS, behind=things.whip((-96, -258), (-144, -318), (-204, -280), (-170, -216), (-206, -160))),
             Pose((30, -232), (-110, -214), **FIGHTS, behind=things.whip((-110, -214), (-156, -252), (-176, -190), (-208, -214)))],
    "shield": [Pose((52, -258), (-86, -200), **FIGHTS, behind=things.dagger((52, -258), (104, -306)), front=things.shield(-96, -196)),
               Pose((60, -232), (-92, -214), **FIGHTS, behind=things.dagger((60, -232), (120, -262)), front=things.shield(-104, -210))],
    "fist": [Pose((-34, -200), (-116, -226), **FIGHTS), Pose((22, -190), (-94, -250), **FIGHTS)],
    "bow": [Pose((4, -238), (-112, -240), **FIGHTS, behind=things.bow((-112, -240), (4, -238))),
            Pose((30, -238), (-112, -240), **FIGHTS, behind=things.bow((-112, -240), (-86, -240), arrow=False))],
    "hurl": [Pose((12, -204), (-92, -270), **FIGHTS, front=things.thrown((-104, -282))), Pose((28, -226), (-114, -212), **FIGHTS, front=things.thrown((-168, -226), (-190, -196)))],
    "flute": [Pose((-58, -232), (-96, -226), neck=(0, -276), front=things.flute((-140, -212), (-24, -246)))],
    "broom": [Pose((14, -186), (-80, -214), neck=(-4, -274), feet=((-40, -4), (36, 0)), held=things.besom((96, -148), (-196, -264))),
              Pose((20, -196), (-78, -200), neck=(-4, -274), feet=((-40, -4), (36, 0)), held=things.besom((128, -188), (-200, -206)))],
}
