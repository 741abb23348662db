// What the editors have written. The home page and the demo user's favourites name some of them by id.

import { oneOf } from "../../lists";
import { webAddress } from "../../webAddresses";
import { COLUMN_NAMES, type Story, scene } from "./record";

/** Id, account, hours of age, columns, pictures, tags; then the title, its second line, and the text. */
const WRITTEN = `
7001 1007 2 care first-car,showroom,used-car-check 新手上路,选车指南
新手提车必看：验车时别漏掉这八处
签字之前的二十分钟，最值得花
先绕车一圈|挑白天、挑室外。漆面要侧着光看，四扇门的缝隙应当一样宽，玻璃角上的生产日期不能晚于整车出厂日期，四条轮胎的胎毛还在。
再坐进车里|里程表在五十公里以内都算正常。把每个按键都按一遍，座椅前后推到头，闻一闻有没有潮味。
最后对单据|车架号要和合格证、发票、保单完全一致。两把钥匙、三包凭证和随车工具当面点清，再签字。

7002 1005 5 electric,care battery-care,charging,winter-windscreen 新能源,充电攻略,冬季用车,纯电动
续航缩水怎么办？冬季电动车使用指南
三个小习惯，找回八十公里
电去了哪里|低温让电池的活性下降，暖风又是耗电大户。零度上下，续航打七折很常见，并不是电池坏了。
插着枪预热|出发前十五分钟远程打开空调，用的是电网的电。上路后多用座椅加热，它的功率只有暖风的几十分之一。
到家就充电|刚跑完的电池是热的，这时充电最快。过夜时别让电量低于百分之二十。

7003 1008 9 trips road-coast,bridge,family-trip 自驾游,长途自驾
周末去海边：三条适合自驾的沿海公路
海风、日出和一路的大排档
半岛环线|全程六十八公里，弯多但坡缓。顺时针开，海一直在副驾那一侧，每隔几公里就有观景台可以停车。
跨海大桥线|傍晚上桥正好迎着落日。桥面横风大，双手握稳方向盘，桥上不能停车拍照。
渔港老路|路窄车少，适合慢慢开。下午四点渔船回港，码头边的大排档就在这时开火。

7004 1004 14 care dashboard-lights,garage-parking,battery-care 保养知识
机油该多久换一次？老师傅这样说
五千公里一换，多半是换早了
先看手册|全合成机油一般是一万公里或一年，以先到者为准。手册上写的黏度等级，比任何推荐都可靠。
再看路况|每天只开三五公里、常年堵车，发动机总热不起来，周期应当缩短三成。常跑高速反而最省机油。
别只看颜色|机油变黑说明它在清洁发动机。真正要留心的是液位不断下降，或者油尺上出现乳白色。

7005 1003 20 cars test-drive,highway-aerial,interior-trim 家用SUV,选车指南,新车测评,油耗实测
二十万元以内，五款家用SUV实测对比
同一条路，同一箱行李，同一家人
空间|驰岳X5的后排最宽，装上两个安全座椅还能再坐一个人。北冕T6车身短，后备厢却能竖着放进婴儿车。
花费|三百公里跑下来，秋津岚最省油。云棹E5用家充桩，每公里不到一毛钱。
怎么选|常走烂路选森陆林海；有固定车位选云棹E5；一台车要顾全家，驰岳X5短板最少。

7006 1002 28 trips road-mountain,camping,road-sign 自驾游,长途自驾
进山避暑：海拔一千米的盘山路怎么开
山下三十六度，山上要盖被子
上山|弯前减速，弯中不抢道，看不见对面就轻按喇叭。遇到大车，等到有虚线的直道再超。
下山|换到低挡，让发动机拖住车速。一路踩着刹车，十公里就可能过热失灵。
住在哪里|半山的村子比山顶安静，停车也方便。午后常有雷雨，尽量赶在两点前到。

7007 1008 33 trips family-trip,camping,child-seat 自驾游,车内好物,家用七座
带孩子去湖边露营，后备厢这样装
一家四口，一个后备厢刚刚好
重的靠里|水和炊具贴着后排座椅放，帐篷最后装，因为到了营地第一个要用它。行李不要高过靠背。
选好位置|离水边至少三十米，车头朝着出口。夜里不要开着发动机在车里睡觉。
走的时候|把炭火浇透，把垃圾带走。回家先晒帐篷，再收起来。

7008 1002 41 trips city-night,bridge,old-town 自驾游
夜游城市：沿江开一圈，看六座桥亮灯
晚上九点以后，路是你的
从老码头出发|七点半亮灯，九点后车流散去。沿江路全程二十二公里，限速四十，正好看景。
在哪里停|第三座桥下有公共停车场，步行五分钟就能上观景平台。
夜里开车|城里不要开远光。江边骑车和跑步的人多，右转前多看一眼。

7009 1002 52 trips,care snow-tyres,winter-windscreen,road-mountain 自驾游,冬季用车
开车去赏雪，南方车主要准备什么
第一次见雪的车，也需要一件冬衣
换两样东西|玻璃水换成零下二十五度的，再确认冷却液的冰点。柴油车到了北方要加低标号的油。
带三样东西|防滑链、除雪铲和一条厚毯子。防滑链装在驱动轮上，出发前先在家练一遍。
记一句话|雪地里所有动作都要慢：慢起步，慢转向，跟车距离留到平时的三倍。

5001 1002 76 trips,electric road-coast,charging,highway-aerial 充电攻略,长途自驾,新能源,纯电动
沿着海岸线开一千公里，我们记下了这些补能点
五天，七次充电，没有排过一次队
怎么规划|每两百公里安排一次充电，和吃饭、休息放在一起，几乎不多花时间。
哪里好充|县城商场的地下车库比服务区空，电价也低三成。海岛上只有慢充，上岛前要充满。
花了多少|一千零四十公里，电费一百九十六元。最贵的一次在景区门口，最便宜的在夜里的民宿。

5002 1003 130 cars showroom,coffee-dealer,test-drive 选车指南,新手上路
第一次去4S店看车，这八件事先问清楚
把问题写在手机里，一条一条问
关于价格|落地价是多少？包含哪些费用？保险能不能自己买？分期有没有手续费？
关于车|是现车还是要等？哪个月生产的？赠品是什么牌子？
关于合同|定金能不能退？口头答应的每一件事，都请销售写进合同里。

5003 1004 450 care snow-tyres,tyre-change,track 轮胎更换,冬季用车
冬季轮胎到底要不要换？三组冰雪路面实测
差的那十几米，正好是一个路口
压实的雪面|时速五十公里刹停，冬季胎用了二十九米，四季胎用了四十三米。
冰面和湿地|冰面上两者都很吃力，冬季胎仍短两成。气温高于七度的湿地上，四季胎反而更好。
结论|冬天长期在零度以下就该换，而且四条一起换。只是偶尔进山，带上防滑链就够了。

5004 1005 1150 electric charging,garage-parking,battery-care 充电攻略,新能源,纯电动
家充桩安装全流程：从申请电表到验收
四步，最快两个星期
准备材料|车位产权或一年以上的租约、购车证明、身份证，再请物业出具同意书。
报装和施工|在供电局的网上营业厅申请独立电表。线缆超过三十米要另外付费，勘测时先量好。
验收|当场试充半小时，按一下漏电保护的测试键。记得开通峰谷电价，夜里充电便宜一半。

5005 1002 3200 trips city-night,night-rain,bridge 自驾游
城市夜跑路线推荐（第三期）
部分路段正在施工
这条路线已经封闭，新的路线正在整理。

1001 1001 60 care,trips road-sign,tyre-change,dashboard-lights 保养知识,自驾游,长途自驾
自驾出发前，花十分钟检查这五处
不用工具，在车位上就能做完
胎压和胎纹|冷车时按车门框上的标示充气，高速行驶前不要放气。胎纹深度低于 1.6 毫米就该换胎了。
刹车、机油与冷却液|踏板踩下去应当扎实。停在平地，熄火五分钟后再看机油尺；发动机热的时候不要拧开冷却液的盖子。
灯光和随车工具|请朋友在车后看一眼刹车灯和转向灯。三角警示牌、千斤顶和应急电源各就各位，再出发。

1002 1001 88 care winter-windscreen,snow-tyres,road-mountain 冬季用车,轮胎更换
雪天开车，轮胎比四驱更重要
四驱帮你起步，却不帮你停下
四驱的长处|它把动力分给四个车轮，起步和爬坡更不容易打滑。可是踩下刹车时，所有的车都是四轮制动。
抓地力从哪来|只来自四块巴掌大的橡胶。普通轮胎遇冷会变硬，冬季胎在零下依然柔软。

1003 1005 7 videos,electric charging,highway-aerial,battery-care 充电攻略,新能源,长途自驾
第一次长途充电的六个提醒
充到百分之八十就走，比充满更快
出发前充满，留两成余量，备一个替补站；到站前预热电池，充到八成就走，充完及时挪车。

7010 1007 3 care garage-parking,first-car,road-sign 新手上路
地库倒车总停歪？记住后视镜里的两个点
练上十次，就不用再下车看了
第一个点|离车位线一米五向前开，肩膀对齐隔壁第二个车位的中线时停下，打满方向倒车。
第二个点|后视镜里车身和两边的线平行了，就回正。宁可多揉一把，也不要贴着别人的车停。

7011 1001 11 care dashboard-lights,night-rain,garage-parking 保养知识,新手上路
仪表盘亮灯了：哪些要立刻停车，哪些可以开到店
先看颜色，再看图案
红色：靠边停车|机油壶、水温计和刹车警告灯亮起，继续开可能损坏发动机，甚至刹不住车。
黄色：尽快检查|发动机故障灯常亮可以低速开到店；如果它在闪，就不要再开了。绿色和蓝色只是提示。

7012 1007 17 care child-seat,family-trip,interior-trim 车内好物,家用七座
安全座椅装对了吗？用两根手指就能检查
一半以上的座椅，都装得太松
座椅要紧|握住底座左右推，晃动不应超过两指宽。两岁以前尽量反向安装。
肩带要贴|肩带和锁骨之间只能插进两根手指。上车先脱掉羽绒服，再系带子。

7013 1004 24 care wash-at-home,interior-trim,garage-parking 洗车技巧,车内好物
自己洗车不伤漆，关键是多准备一个桶
太阳纹，都是擦出来的
先冲再洗|用水把浮沙冲干净，再从车顶往下洗。不要在太阳底下洗，水渍会烤进漆里。
两个桶|一桶装泡沫，一桶涮手套。轮毂和裙边最脏，另用一块海绵，放在最后洗。

7014 1009 30 cars used-car-check,showroom,garage-parking 二手车,选车指南
二手车水深？先学会看这三颗螺丝
不懂车，也能排除大事故
机盖和翼子板|螺丝的棱角掉了漆，说明部件拆过。拆过不一定是事故，但卖家应当说得出原因。
座椅滑轨|这里生了锈，就要怀疑泡过水。再查一遍出险记录，请第三方检测后付款。

7015 1007 37 care night-rain,city-night,road-sign 新手上路,保险理赔
雨夜看不清路？先把挡风玻璃的油膜洗掉
光晕和拖影，不是你的眼睛不好
看得清|除掉油膜，换上新的雨刮胶条。玻璃起雾时开空调，吹前挡，用外循环。
走得稳|积水超过半个车轮就绕行。水中熄火不要再次启动，先到安全的地方，再联系保险公司。

7016 1005 45 electric,cars hybrid-cutaway,battery-care,charging 新能源,选车指南,油耗实测
插混、增程、纯电动：一张图看懂该买哪种
先回答一个问题：你在哪里充电
有家充桩|日常通勤选纯电动最省心。每月都要跑长途，插混或增程能省去排队。
没有家充桩|公司或家附近有快充，纯电动依然可行；都没有，普通混动比从不充电的插混更合适。

7017 1002 58 trips desert,highway-aerial,camping 自驾游,长途自驾
穿过戈壁的三百公里，没有一个加油站
见站就加油，是这里的第一条规矩
补给|出发前加满油，每人带四升水，下载好离线地图。有一百多公里完全没有信号。
路况|柏油路很好，轿车也能走，难的是不犯困。不要开下路基，看着硬的地面常常是虚的。

7018 1008 66 trips old-town,coffee-dealer,bridge 自驾游
古镇自驾别开进去：把车停在这里，走十分钟更好看
巷子是留给脚的
停在哪里|北门外的停车场十元一天，有充电桩。导航会带你走镇里的近路，那条路只有两米宽。
什么时候去|住一晚。旅行团下午五点离开，第二天九点才来，中间的古镇才是它本来的样子。

7019 1001 8 videos,care tyre-change,road-sign,snow-tyres 轮胎更换,新手上路
路边换备胎，十五分钟完整演示
先松螺丝，再顶车
停到安全的地方，放好警示牌。先把螺丝松开半圈再顶起车身，装上备胎后按对角顺序拧紧，时速不要超过八十公里。

7020 1006 26 videos track,test-drive,highway-aerial 新车测评
把家用车开上赛道，我们学到了三件事
刹车，比你以为的更有力
全力刹车要一脚踩到底；眼睛看向哪里，车就去哪里；轮胎开始尖叫的时候，松一点方向反而转得过来。

7021 1003 72 cars,electric highway-aerial,test-drive,dashboard-lights 自动驾驶,新车测评
辅助驾驶不是自动驾驶：这四种路况请自己开
它是好帮手，但司机还是你
它看不准的|静止的施工车、临时摆放的锥桶、被雨水盖住的车道线，还有突然变窄的匝道。
正确的用法|手不离方向盘，眼不离路。把它当作减轻右脚负担的工具，长途会轻松很多。

7022 1009 95 care coffee-dealer,used-car-check,night-rain 保险理赔
小剐蹭要不要走保险？先算这笔账
五百元以下，多半是自己修划算
出险的代价|出一次险，明年的折扣就少一档，影响会持续三年。把三年多交的保费加起来，再和修理费比。
一定要报的|有人受伤、责任不清或者损失较大，都要当场报警报险，先拍照，再挪车。

7023 1004 110 care interior-trim,wash-at-home,child-seat 车内好物,洗车技巧
用了三年还留在车上的六件小东西
买过的很多，留下的很少
关乎安全的|行车记录仪、充气泵和应急电源。平时想不起来，用上一次就值了。
关乎心情的|一个稳当的手机支架、一只小吸尘器、一把放在门边的伞。仪表台上什么都别摆。
`;

/** One of the videos is a file; the others stand on a page with a player of its own. */
const CLIP = 7020;
/**
 * Stays in the book so that old links and favourites can still find it by id, while `published`
 * leaves it out of the lists, the search and the next reading.
 */
const WITHDRAWN = 5005;

/**
 * Used for the films about car series as well. The article page looks for ".html" in this address
 * to decide whether a film can stand in its frame, so another ending would make those films vanish
 * there.
 */
export const videoPage = (id: number): string => webAddress(`/video.html?id=${id}`);

/**
 * Exactly one empty line parts two articles. A second empty line would give the next block an
 * empty head, and its id would become 0; a space on the empty line would join two articles into
 * one. `trim` takes off the line breaks at both ends, which would otherwise do the same to the
 * first block. The blocks may stand in any order, since the book of articles sorts them by age.
 * Their ids must differ, because a search by id stops at the first match, and must stay clear of
 * those from 100,000 upwards that belong to the series.
 */
export const written: Story[] = WRITTEN.trim()
  .split("\n\n")
  .map((block) => {
    // Each line after the third is one passage, so a paragraph can't be broken over two lines.
    // 7001 has three passages, 1003 has one. A passage holds at most one "|", because the page
    // reads just the last two pieces.
    const [head = "", title = "", lead = "", ...text] = block.split("\n");
    // Single spaces part the six fields, and commas the entries within one. The first head gives
    // id 7001, account 1007, 2 hours, the column care, three pictures and two tags. A tag can't
    // contain a space: what follows it would become a seventh field and be dropped. No field can
    // be skipped either, since the next would move into its place.
    const [id, by, hoursOld, columns = "", pictures = "", tags = ""] = head.split(" ");
    // Id and account must become numbers, because they are compared with `===` to numeric ids
    // elsewhere. The picture names are short and `scene` makes the full address; their order
    // matters, the first being the cover and the second going between the passages. Splitting an
    // empty column field gives one empty name, which the filter removes before `oneOf` sees it.
    const story: Story = {
      id: Number(id),
      by: Number(by),
      hoursOld: Number(hoursOld),
      title,
      lead,
      text,
      columns: columns
        .split(",")
        .filter(Boolean)
        .map((name) => oneOf(COLUMN_NAMES, name)),
      pictures: pictures.split(",").map(scene),
      tags: tags.split(","),
      withdrawn: Number(id) === WITHDRAWN,
    };
    // The column alone marks a film; the head carries no address for one. Naming "videos" among
    // the columns is therefore enough to give an article a player.
    if (!story.columns.includes("videos")) return story;
    // 1003 and 7019 get the player's page with their id, 7020 gets the file. The link is added to
    // a copy, so other articles have no `videoUrl` at all, which is what the lists test for.
    return { ...story, videoUrl: story.id === CLIP ? webAddress("/clip.mp4") : videoPage(story.id) };
  });

/**
 * The defaults suit a live room: the account 1006 and the columns of cars and videos. Adverts name
 * their own account and column in `more`, which is spread last so that it wins. With an empty text
 * these entries are never offered as next reading, and with one picture they get layout 4. What
 * they open depends on `jump` or `live`: 7103 has `live: 2` and so leads to room-7103. Although
 * they stand among the videos, they have no `videoUrl`.
 */
const leading = (id: number, title: string, picture: string, more: Partial<Story>): Story => ({
  id,
  title,
  lead: "",
  by: 1006,
  text: [],
  tags: [],
  columns: ["cars", "videos"],
  hoursOld: 1,
  pictures: [scene(picture)],
  ...more,
});

/** Adverts and live rooms that stand between the articles. */
export const leadingAway: Story[] = [
  leading(7101, "新车一口价：线上定好价，到店直接提", "first-car", {
    by: 1009,
    columns: ["cars"],
    hoursOld: 12,
    jump: { pageId: "0801", index: 1 },
  }),
  leading(7102, "换季保养提前约，到店不用排队", "garage-parking", {
    by: 1001,
    columns: ["care"],
    hoursOld: 35,
    jump: { pageId: "1500" },
  }),
  leading(7103, "直播看车：驰岳X5到店实拍，有问必答", "showroom", { live: 2, hoursOld: 15 }),
  leading(7104, "周六晚八点：带你逛新能源车展", "hybrid-cutaway", { live: 1, hoursOld: 31 }),
  leading(7105, "回放：五款家用车的麋鹿测试", "track", { live: 3, hoursOld: 80 }),
];
