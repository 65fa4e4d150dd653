// Written by content/food-icons/drawFoodIcons.ts.
import i101 from './i101.webp';
import i102 from './i102.webp';
import i103 from './i103.webp';
import i104 from './i104.webp';
import i105 from './i105.webp';
import i106 from './i106.webp';
import i107 from './i107.webp';
import i108 from './i108.webp';
import i109 from './i109.webp';
import i110 from './i110.webp';
import i111 from './i111.webp';
import i112 from './i112.webp';
import i113 from './i113.webp';
import i114 from './i114.webp';
import i115 from './i115.webp';
import i116 from './i116.webp';
import i117 from './i117.webp';
import i118 from './i118.webp';
import i119 from './i119.webp';
import i201 from './i201.webp';
import i202 from './i202.webp';
import i203 from './i203.webp';
import i204 from './i204.webp';
import i205 from './i205.webp';
import i206 from './i206.webp';
import i207 from './i207.webp';
import i208 from './i208.webp';
import i209 from './i209.webp';
import i210 from './i210.webp';
import i211 from './i211.webp';
import i212 from './i212.webp';
import i213 from './i213.webp';
import i214 from './i214.webp';
import i215 from './i215.webp';
import i216 from './i216.webp';
import i217 from './i217.webp';
import i218 from './i218.webp';
import i219 from './i219.webp';
import i220 from './i220.webp';
import i221 from './i221.webp';
import i222 from './i222.webp';
import i223 from './i223.webp';
import i301 from './i301.webp';
import i302 from './i302.webp';
import i303 from './i303.webp';
import i304 from './i304.webp';
import i305 from './i305.webp';
import i306 from './i306.webp';
import i307 from './i307.webp';
import i308 from './i308.webp';
import i309 from './i309.webp';
import i310 from './i310.webp';
import i311 from './i311.webp';
import i312 from './i312.webp';
import i313 from './i313.webp';
import i314 from './i314.webp';
import i401 from './i401.webp';
import i402 from './i402.webp';
import i403 from './i403.webp';
import i404 from './i404.webp';
import i405 from './i405.webp';
import i406 from './i406.webp';
import i407 from './i407.webp';
import i408 from './i408.webp';
import i409 from './i409.webp';
import i410 from './i410.webp';
import i411 from './i411.webp';
import i412 from './i412.webp';
import i413 from './i413.webp';
import i414 from './i414.webp';
import i415 from './i415.webp';
import i416 from './i416.webp';
import i501 from './i501.webp';
import i502 from './i502.webp';
import i503 from './i503.webp';
import i504 from './i504.webp';
import i505 from './i505.webp';
import i506 from './i506.webp';
import i507 from './i507.webp';
import i508 from './i508.webp';
import i509 from './i509.webp';
import i510 from './i510.webp';
import i511 from './i511.webp';
import i512 from './i512.webp';
import i513 from './i513.webp';
import i514 from './i514.webp';
import i515 from './i515.webp';
import i516 from './i516.webp';
import i517 from './i517.webp';
import i563 from './i563.webp';
import i601 from './i601.webp';
import i602 from './i602.webp';
import i603 from './i603.webp';
import i604 from './i604.webp';
import i605 from './i605.webp';
import i606 from './i606.webp';
import i607 from './i607.webp';
import i608 from './i608.webp';
import i609 from './i609.webp';
import i610 from './i610.webp';
import i611 from './i611.webp';
import i612 from './i612.webp';
import i613 from './i613.webp';
import i614 from './i614.webp';
import i615 from './i615.webp';
import i616 from './i616.webp';
import i701 from './i701.webp';
import i702 from './i702.webp';
import i703 from './i703.webp';
import i704 from './i704.webp';
import i705 from './i705.webp';
import i706 from './i706.webp';
import i707 from './i707.webp';
import i708 from './i708.webp';
import i709 from './i709.webp';
import i710 from './i710.webp';
import i711 from './i711.webp';
import i712 from './i712.webp';
import i713 from './i713.webp';
import i714 from './i714.webp';
import i715 from './i715.webp';
import i716 from './i716.webp';
import i717 from './i717.webp';
import i718 from './i718.webp';
import i719 from './i719.webp';
import i720 from './i720.webp';
import i721 from './i721.webp';
import i722 from './i722.webp';
import i801 from './i801.webp';
import i802 from './i802.webp';
import i803 from './i803.webp';

/** The shipped picture of each food icon. */
export const FOOD_ICON_PICTURES: Readonly<Record<string, number | undefined>> = {
  i101,
  i102,
  i103,
  i104,
  i105,
  i106,
  i107,
  i108,
  i109,
  i110,
  i111,
  i112,
  i113,
  i114,
  i115,
  i116,
  i117,
  i118,
  i119,
  i201,
  i202,
  i203,
  i204,
  i205,
  i206,
  i207,
  i208,
  i209,
  i210,
  i211,
  i212,
  i213,
  i214,
  i215,
  i216,
  i217,
  i218,
  i219,
  i220,
  i221,
  i222,
  i223,
  i301,
  i302,
  i303,
  i304,
  i305,
  i306,
  i307,
  i308,
  i309,
  i310,
  i311,
  i312,
  i313,
  i314,
  i401,
  i402,
  i403,
  i404,
  i405,
  i406,
  i407,
  i408,
  i409,
  i410,
  i411,
  i412,
  i413,
  i414,
  i415,
  i416,
  i501,
  i502,
  i503,
  i504,
  i505,
  i506,
  i507,
  i508,
  i509,
  i510,
  i511,
  i512,
  i513,
  i514,
  i515,
  i516,
  i517,
  i563,
  i601,
  i602,
  i603,
  i604,
  i605,
  i606,
  i607,
  i608,
  i609,
  i610,
  i611,
  i612,
  i613,
  i614,
  i615,
  i616,
  i701,
  i702,
  i703,
  i704,
  i705,
  i706,
  i707,
  i708,
  i709,
  i710,
  i711,
  i712,
  i713,
  i714,
  i715,
  i716,
  i717,
  i718,
  i719,
  i720,
  i721,
  i722,
  i801,
  i802,
  i803,
};
