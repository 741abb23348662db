/**
 * Parses a text table into city records once, when the module loads, and answers lookups by id and
 * by position from that one array. Each row is cut at its spaces, and the row's last word, if
 * there is one, closes a single service there. The lookups scan the array in table order and hand
 * out the shared records themselves, so a change to one of them shows everywhere. Distances come
 * from a flat approximation that is good enough to rank cities.
 */
export interface City {
  id: number;
  name: string;
  province: string;
  /** In syllables. */
  pinYin: string;
  /**
   * In degrees, like the longitude; kilometres turns them into distances.
   */
  latitude: number;
  longitude: number;
  districts: string[];
  /**
   * True unless the row ends in newCar. 鄂州市 ends in carLife, so it has isNewCar true and isCarLife
   * false; a row without a last word has both true.
   */
  isNewCar: boolean;
  isCarLife: boolean;
}

/** Id, name, province, pinyin, latitude, longitude, districts, and what is not open there. */
const TABLE = `
12101 安庆市 安徽省 AN-QING 30.54 117.06 迎江区,大观区,宜秀区 newCar
2 北京市 北京市 BEI-JING 39.90 116.41 朝阳区,海淀区,丰台区,西城区,通州区,大兴区
5102 保定市 河北省 BAO-DING 38.87 115.46 竞秀区,莲池区,满城区
30211 北海市 广西壮族自治区 BEI-HAI 21.48 109.12 海城区,银海区 newCar
32385 成都市 四川省 CHENG-DU 30.57 104.07 锦江区,武侯区,青羊区,高新区,双流区
25246 长沙市 湖南省 CHANG-SHA 28.23 112.94 岳麓区,雨花区,芙蓉区,开福区
31494 重庆市 重庆市 CHONG-QING 29.56 106.55 渝中区,渝北区,江北区,南岸区
9206 长春市 吉林省 CHANG-CHUN 43.82 125.32 朝阳区,南关区,绿园区
11402 常州市 江苏省 CHANG-ZHOU 31.81 119.97 天宁区,新北区,武进区
29443 东莞市 广东省 DONG-GUAN 23.02 113.75 南城街道,东城街道,虎门镇,长安镇
8301 大连市 辽宁省 DA-LIAN 38.91 121.61 中山区,沙河口区,甘井子区
23908 鄂州市 湖北省 E-ZHOU 30.39 114.89 鄂城区,华容区 carLife
28343 佛山市 广东省 FO-SHAN 23.02 113.12 禅城区,南海区,顺德区
15801 福州市 福建省 FU-ZHOU 26.07 119.30 鼓楼区,台江区,仓山区
27846 广州市 广东省 GUANG-ZHOU 23.13 113.26 天河区,越秀区,海珠区,荔湾区,白云区,番禺区,黄埔区
33802 贵阳市 贵州省 GUI-YANG 26.65 106.63 南明区,云岩区,观山湖区
30102 桂林市 广西壮族自治区 GUI-LIN 25.27 110.29 秀峰区,象山区,七星区 newCar
12667 杭州市 浙江省 HANG-ZHOU 30.27 120.16 西湖区,上城区,滨江区,余杭区
11901 合肥市 安徽省 HE-FEI 31.82 117.23 蜀山区,包河区,庐阳区
10005 哈尔滨市 黑龙江省 HA-ER-BIN 45.80 126.53 南岗区,道里区,香坊区
28702 惠州市 广东省 HUI-ZHOU 23.11 114.42 惠城区,惠阳区
30801 海口市 海南省 HAI-KOU 20.04 110.20 龙华区,美兰区,琼山区
7402 呼和浩特市 内蒙古自治区 HU-HE-HAO-TE 40.84 111.75 新城区,赛罕区,回民区 newCar
17903 济南市 山东省 JI-NAN 36.65 117.12 历下区,市中区,历城区
13105 嘉兴市 浙江省 JIA-XING 30.75 120.76 南湖区,秀洲区
28510 江门市 广东省 JIANG-MEN 22.58 113.08 蓬江区,江海区 newCar
34906 昆明市 云南省 KUN-MING 24.88 102.83 五华区,盘龙区,官渡区
20804 开封市 河南省 KAI-FENG 34.80 114.31 龙亭区,鼓楼区 carLife
38204 兰州市 甘肃省 LAN-ZHOU 36.06 103.83 城关区,七里河区
21002 洛阳市 河南省 LUO-YANG 34.62 112.45 涧西区,洛龙区,西工区
32902 泸州市 四川省 LU-ZHOU 28.87 105.44 江阳区,龙马潭区 carLife
38003 拉萨市 西藏自治区 LA-SA 29.65 91.14 城关区,堆龙德庆区 newCar
32704 绵阳市 四川省 MIAN-YANG 31.47 104.68 涪城区,游仙区
28805 梅州市 广东省 MEI-ZHOU 24.29 116.12 梅江区,梅县区 newCar
11051 南京市 江苏省 NAN-JING 32.06 118.80 玄武区,鼓楼区,建邺区,江宁区
12876 宁波市 浙江省 NING-BO 29.87 121.55 鄞州区,海曙区,江北区
29901 南宁市 广西壮族自治区 NAN-NING 22.82 108.37 青秀区,兴宁区,西乡塘区
16902 南昌市 江西省 NAN-CHANG 28.68 115.86 东湖区,红谷滩区
34102 攀枝花市 四川省 PAN-ZHI-HUA 26.58 101.72 东区,西区 carLife
18104 青岛市 山东省 QING-DAO 36.07 120.38 市南区,市北区,崂山区
16103 泉州市 福建省 QUAN-ZHOU 24.87 118.68 丰泽区,鲤城区
18706 日照市 山东省 RI-ZHAO 35.42 119.53 东港区,岚山区 newCar
10811 上海市 上海市 SHANG-HAI 31.23 121.47 浦东新区,徐汇区,静安区,闵行区,嘉定区
28153 深圳市 广东省 SHEN-ZHEN 22.54 114.06 南山区,福田区,罗湖区,宝安区,龙岗区
11539 苏州市 江苏省 SU-ZHOU 31.30 120.59 姑苏区,吴中区,虎丘区
8102 沈阳市 辽宁省 SHEN-YANG 41.81 123.43 和平区,沈河区,铁西区
4201 石家庄市 河北省 SHI-JIA-ZHUANG 38.04 114.51 长安区,裕华区,桥西区
351 天津市 天津市 TIAN-JIN 39.08 117.20 和平区,河西区,南开区,滨海新区
6203 太原市 山西省 TAI-YUAN 37.87 112.55 小店区,迎泽区
23644 武汉市 湖北省 WU-HAN 30.59 114.31 武昌区,江汉区,洪山区,汉阳区
11303 无锡市 江苏省 WU-XI 31.49 120.31 梁溪区,滨湖区,新吴区
12950 温州市 浙江省 WEN-ZHOU 28.00 120.70 鹿城区,瓯海区
40102 乌鲁木齐市 新疆维吾尔自治区 WU-LU-MU-QI 43.83 87.62 天山区,水磨沟区,新市区
36505 西安市 陕西省 XI-AN 34.34 108.94 雁塔区,碑林区,未央区
16007 厦门市 福建省 XIA-MEN 24.48 118.09 思明区,湖里区,集美区
11206 徐州市 江苏省 XU-ZHOU 34.21 117.28 云龙区,泉山区
39201 西宁市 青海省 XI-NING 36.62 101.78 城西区,城中区,城东区
18305 烟台市 山东省 YAN-TAI 37.46 121.45 芝罘区,莱山区
11705 扬州市 江苏省 YANG-ZHOU 32.39 119.41 邗江区,广陵区 newCar
39601 银川市 宁夏回族自治区 YIN-CHUAN 38.49 106.23 金凤区,兴庆区
20947 郑州市 河南省 ZHENG-ZHOU 34.75 113.63 金水区,中原区,郑东新区
28251 珠海市 广东省 ZHU-HAI 22.27 113.58 香洲区,金湾区
29502 中山市 广东省 ZHONG-SHAN 22.52 113.39 东区街道,石岐街道,小榄镇
28604 湛江市 广东省 ZHAN-JIANG 21.27 110.36 赤坎区,霞山区 newCar
`;

/**
 * Without the trim, the line breaks at both ends of the table would each make a nameless city with
 * id 0, and cityById(null) would find it.
 */
export const cities: City[] = TABLE.trim()
  .split("\n")
  .map((line) => {
    // Columns are told apart by single spaces alone: a space within a name, or a doubled one,
    // would shift all that follow. Only one closed service fits in a row.
    const [id, name = "", province = "", pinYin = "", latitude, longitude, districts = "", closed] =
      line.split(" ");
    return {
      id: Number(id),
      name,
      province,
      pinYin,
      latitude: Number(latitude),
      longitude: Number(longitude),
      districts: districts.split(","),
      isNewCar: closed !== "newCar",
      isCarLife: closed !== "carLife",
    };
  });

/**
 * Takes ids as they come from links: "2" finds 北京市. Null counts as 0, which no row has, and text
 * that isn't a number becomes NaN, which equals nothing; both give undefined.
 */
export const cityById = (id: number | string | null): City | undefined =>
  cities.find((city) => city.id === Number(id));

/**
 * A City has both fields, so it can be passed as it is.
 */
interface Point {
  latitude: number;
  longitude: number;
}

/** Near enough for a country: kilometres on a flat map. */
export const kilometres = (one: Point, other: Point): number =>
  Math.hypot((one.latitude - other.latitude) * 111, (one.longitude - other.longitude) * 98);

/**
 * There is no limit of distance, so a point far abroad gets a city too. For 23.05, 113.15 佛山市 is
 * about 4 km away and 广州市 about 14, so 佛山市 wins. On a tie the earlier row stays, and a NaN
 * coordinate leaves the first row, since no comparison with it holds. The reduce has no start
 * value and would throw on an empty table.
 */
export const nearestCity = (point: Point): City =>
  cities.reduce((near, city) => (kilometres(point, city) < kilometres(point, near) ? city : near));
