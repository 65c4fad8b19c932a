/*
 * The shopping and dining directory is built once, when the module loads, and stays constant
 * afterwards. Categories form a flat list linked by ids, and each brand row passes through
 * `brand`, which splits the picture sign from the key and gathers the loose strings into texts in
 * three languages. The rows can call `brand` above its definition only because function
 * declarations are hoisted; as a `const` arrow function it would throw during loading. The two
 * lookups at the end lead from a brand back to its category by id, while `storesOf` finds brands
 * by key to place them in malls.
 */
import { text, type LangText } from './texts'

/**
 * The tree is stored flat: a child names its parent, and a parent doesn't know its children. A
 * brand may sit at either level, as "ardenne-vale" is in 10 itself and "bellarose" in its child
 * 11.
 */
type Category = {
  /**
   * Must be unique, because `findCategory` stops at the first match.
   */
  id: number
  /**
   * Null marks a top-level category. Comparing a brand's category with 10 alone misses the brands
   * in 11 and 12, so a search of a whole branch has to follow this field too.
   */
  parentId: number | null
  /**
   * Repeated on child categories, because `isDining` reads the matched entry itself and doesn't
   * climb to its parent.
   */
  kind: 'Dining' | 'Shopping'
  name: LangText
}

// prettier-ignore
export const categories: readonly Category[] = [
  { id: 10, parentId: null, kind: 'Shopping', name: text('Fashion', '時裝', '时装') },
  { id: 11, parentId: 10, kind: 'Shopping', name: text('Bags & Shoes', '手袋及鞋履', '箱包鞋履') },
  { id: 12, parentId: 10, kind: 'Shopping', name: text('Sport & Outdoor', '運動及戶外', '运动户外') },
  { id: 13, parentId: null, kind: 'Shopping', name: text('Beauty & Health', '美容及健康', '美妆健康') },
  { id: 14, parentId: null, kind: 'Shopping', name: text('Watches & Jewellery', '鐘錶珠寶', '钟表珠宝') },
  { id: 15, parentId: null, kind: 'Shopping', name: text('Children & Toys', '兒童及玩具', '儿童玩具') },
  { id: 16, parentId: null, kind: 'Shopping', name: text('Books & Gifts', '書籍及禮品', '图书礼品') },
  { id: 17, parentId: null, kind: 'Shopping', name: text('Electronics', '電子產品', '数码电器') },
  { id: 18, parentId: null, kind: 'Shopping', name: text('Home & Groceries', '家居及超市', '家居超市') },
  { id: 30, parentId: null, kind: 'Dining', name: text('Chinese', '中菜', '中餐') },
  { id: 31, parentId: null, kind: 'Dining', name: text('Japanese & Korean', '日韓菜', '日韩料理') },
  { id: 32, parentId: null, kind: 'Dining', name: text('South & Southeast Asian', '南亞及東南亞菜', '南亚及东南亚菜') },
  { id: 33, parentId: null, kind: 'Dining', name: text('Western', '西餐', '西餐') },
  { id: 34, parentId: null, kind: 'Dining', name: text('Cafés & Desserts', '咖啡及甜品', '咖啡甜品') },
]

/**
 * `storesOf` puts the same object into the stores of every mall that has the brand, so changing a
 * field of one would show in all of them.
 */
export type Brand = {
  /** Used for the names of the brand's pictures. */
  key: string
  name: LangText
  /**
   * The id of a category at either level. The type accepts any number, so a new row needs an id
   * that exists in `categories`; `findCategory` relies on it.
   */
  category: number
  about: LangText
  /** A picture of the shop's front or the restaurant's interior, or null. */
  placePicture: string | null
}

// A row for each, as in a directory.
// prettier-ignore
export const brands: readonly Brand[] = [
  brand('ardenne-vale*', 10, 'Ardenne Vale', '雅登谷', '雅登谷', 'Women’s fashion in linen, wool and silk', '亞麻、羊毛與真絲女裝', '亚麻、羊毛与真丝女装'),
  brand('hollis-thread', 10, 'Hollis Thread', '荷里裁縫', '荷里裁缝', 'Suits and shirts, made to measure', '度身訂造西裝與恤衫', '量身定制西装与衬衫'),
  brand('petra-loom', 10, 'Petra Loom', '珮織', '佩织', 'Soft knitwear for every season', '四季皆宜的柔軟針織', '四季皆宜的柔软针织'),
  brand('bellarose*', 11, 'Bellarose', '貝羅皮具', '贝罗皮具', 'Leather bags, sewn by hand', '人手縫製皮具', '手工缝制皮具'),
  brand('strada-nove*', 11, 'Strada Nove', '九街鞋履', '九街鞋履', 'Shoes for the office and the weekend', '上班與週末都合穿的鞋履', '上班与周末都能穿的鞋履'),
  brand('stride-harbour*', 12, 'Stride Harbour', '海步運動', '海步运动', 'Running shoes and sportswear', '跑鞋與運動服', '跑鞋与运动服'),
  brand('summit-lane', 12, 'Summit Lane', '山徑戶外', '山径户外', 'Everything for a day on the trail', '行山裝備一應俱全', '徒步装备一应俱全'),
  brand('little-kite*', 15, 'Little Kite', '小紙鳶童裝', '小纸鸢童装', 'Clothes for children from newborn to ten', '初生至十歲童裝', '新生儿至十岁童装'),
  brand('tinker-and-top*', 15, 'Tinker & Top', '陀螺玩具', '陀螺玩具', 'Wooden toys, kits and puzzles', '木製玩具、模型與拼圖', '木质玩具、模型与拼图'),
  brand('paper-lantern-books*', 16, 'Paper Lantern Books', '紙燈書店', '纸灯书店', 'Books in Chinese and English, and a reading corner', '中英文書籍，附設閱讀角', '中英文图书，设有阅读角'),
  brand('inkwell-lane', 16, 'Inkwell Lane', '墨水巷文具', '墨水巷文具', 'Pens, paper and notebooks', '筆、紙品與筆記簿', '笔、纸品与笔记本'),
  brand('octave-house*', 16, 'Octave House', '八度琴行', '八度琴行', 'Pianos, strings and music lessons', '鋼琴、弦樂與音樂課程', '钢琴、弦乐与音乐课程'),
  brand('voltane*', 17, 'Voltane', '伏特尼電器', '伏特尼电器', 'Phones, headphones and home appliances', '手機、耳機與家電', '手机、耳机与家电'),
  brand('pixelry', 17, 'Pixelry', '像素坊', '像素坊', 'Cameras, lenses and prints while you wait', '相機、鏡頭與即場沖印', '相机、镜头与立等可取的冲印'),
  brand('rosmarin*', 13, 'Rosmarin', '迷迭美妝', '迷迭美妆', 'Make-up and brushes from a dozen makers', '多個品牌的彩妝與掃具', '多个品牌的彩妆与化妆刷'),
  brand('ondine', 13, 'Ondine', '水妍護膚', '水妍护肤', 'Skin care for humid days and dry ones', '乾濕天氣皆合用的護膚品', '干湿天气都适用的护肤品'),
  brand('ombrelle', 13, 'Ombrelle', '傘下香氛', '伞下香氛', 'Perfume, blended in the shop', '店內調製香水', '店内调制香水'),
  brand('meridian-hour*', 14, 'Meridian Hour', '子午鐘錶', '子午钟表', 'Mechanical watches, with a workshop for repairs', '機械腕錶，附設維修工房', '机械腕表，设有维修工坊'),
  brand('lisse', 14, 'Lisse', '麗絲珠寶', '丽丝珠宝', 'Gold, pearls and engagement rings', '黃金、珍珠與訂婚戒指', '黄金、珍珠与订婚戒指'),
  brand('clearwell-optics*', 13, 'Clearwell Optics', '清目眼鏡', '清目眼镜', 'Glasses, contact lenses and eye tests', '眼鏡、隱形眼鏡與驗眼服務', '眼镜、隐形眼镜与验光服务'),
  brand('hearth-and-linden*', 18, 'Hearth & Linden', '椴木家居', '椴木家居', 'Furniture and lamps in pale wood', '淺木家具與燈飾', '浅木家具与灯具'),
  brand('clay-assembly', 18, 'Clay Assembly', '聚陶', '聚陶', 'Cups, bowls and vases by local potters', '本地陶藝家的杯、碗與花瓶', '本地陶艺家的杯、碗与花瓶'),
  brand('tallow-lane', 18, 'Tallow Lane', '燭巷', '烛巷', 'Candles poured by hand', '人手倒製蠟燭', '手工蜡烛'),
  brand('peony-post*', 16, 'Peony Post', '芍藥花舍', '芍药花舍', 'Bouquets, wrapped and delivered the same day', '花束即日包裝送達', '花束当日包装送达'),
  brand('harvest-hall', 18, 'Harvest Hall', '豐收超市', '丰收超市', 'A supermarket with a fresh market inside', '附設街市的超級市場', '自带生鲜市场的超市'),
  brand('oat-and-ember*', 34, 'Oat & Ember', '麥燼麵包', '麦烬面包', 'Sourdough and buns from the stone oven', '石窯酸種麵包與軟包', '石窑酸种面包与软面包'),
  brand('jade-kettle*', 34, 'Jade Kettle', '玉壺茶莊', '玉壶茶庄', 'Loose-leaf tea, to taste and to take home', '散裝茶葉，可即場品嚐', '散装茶叶，可现场品尝'),
  brand('wellbright-pharmacy', 13, 'Wellbright Pharmacy', '康明藥房', '康明药房', 'Prescriptions, vitamins and first aid', '配藥、維他命與急救用品', '配药、维生素与急救用品'),
  brand('kumori-noodle-bar+', 31, 'Kumori Noodle Bar', '雲森拉麵', '云森拉面', 'Ramen in pork-bone broth, simmered for twelve hours', '熬足十二小時的豬骨湯拉麵', '熬足十二小时的猪骨汤拉面'),
  brand('maison-orle+', 34, 'Maison Orle', '奧蕾茶室', '奥蕾茶室', 'Tarts, cakes and afternoon tea', '果撻、蛋糕與下午茶', '水果挞、蛋糕与下午茶'),
  brand('ninth-basket+', 30, 'Ninth Basket', '九籠點心', '九笼点心', 'Dim sum from morning to midnight', '由早到晚的即點即蒸點心', '从早到晚现点现蒸的点心'),
  brand('sunny-kettle+', 34, 'Sunny Kettle', '晴壺冰室', '晴壶冰室', 'Milk tea, pineapple buns and all-day breakfast', '奶茶、菠蘿油與全日早餐', '奶茶、菠萝包与全天早餐'),
  brand('lantern-lane-roast', 30, 'Lantern Lane Roast', '燈巷燒味', '灯巷烧味', 'Barbecued pork, roast goose and rice', '叉燒、燒鵝與白飯', '叉烧、烧鹅与米饭'),
  brand('two-rivers', 30, 'Two Rivers', '雙江火鍋', '双江火锅', 'Hot pot with two broths', '鴛鴦湯底火鍋', '鸳鸯锅底火锅'),
  brand('dolsan', 31, 'Dolsan', '石山韓食', '石山韩食', 'Stone-bowl rice and Korean grills', '石鍋飯與韓式燒烤', '石锅饭与韩式烤肉'),
  brand('baan-loy', 32, 'Baan Loy', '泊蓮泰菜', '泊莲泰菜', 'Thai curries and mango sticky rice', '泰式咖喱與芒果糯米飯', '泰式咖喱与芒果糯米饭'),
  brand('lime-leaf', 32, 'Lime Leaf', '青檸葉', '青柠叶', 'Vietnamese noodles and summer rolls', '越式湯粉與米紙卷', '越南汤粉与米纸卷'),
  brand('saffron-verandah', 32, 'Saffron Verandah', '番紅花廊', '番红花廊', 'Indian curries and bread from the tandoor', '印度咖喱與泥爐烤餅', '印度咖喱与泥炉烤饼'),
  brand('forno-vetta+', 33, 'Forno Vetta', '維塔窯烤', '维塔窑烤', 'Pizza from a wood-fired oven', '柴火窯烤薄餅', '柴火窑烤披萨'),
  brand('brisa-alta', 33, 'Brisa Alta', '高風餐酒館', '高风餐酒馆', 'Tapas, paella and wine by the glass', '小食、海鮮飯與杯裝餐酒', '小食、海鲜饭与单杯葡萄酒'),
  brand('petit-coquillage+', 33, 'Petit Coquillage', '小貝殼餐館', '小贝壳餐馆', 'Mussels, oysters and fries', '青口、生蠔與薯條', '贻贝、生蚝与薯条'),
  brand('amber-stack', 33, 'Amber Stack', '琥珀漢堡', '琥珀汉堡', 'Burgers with melted cheese', '芝士漢堡', '芝士汉堡'),
  brand('emberline+', 33, 'Emberline', '炭線扒房', '炭线扒房', 'Steaks over charcoal', '炭燒牛扒', '炭烤牛排'),
  brand('luz-taqueria', 33, 'Luz Taqueria', '露絲夾餅', '露丝夹饼', 'Mexican street tacos', '墨西哥街頭夾餅', '墨西哥街头夹饼'),
  brand('tamra-kitchen', 32, 'Tamra Kitchen', '棗園小廚', '枣园小厨', 'Mezze to share', '適合分享的中東小菜', '适合分享的中东小菜'),
  brand('moss-and-grain+', 33, 'Moss & Grain', '苔穀素食', '苔谷素食', 'Vegetarian bowls from nearby farms', '本地農場蔬食碗', '本地农场蔬食碗'),
  brand('isoha-sushi', 31, 'Isoha Sushi', '磯葉壽司', '矶叶寿司', 'Sushi, pressed to order', '即點即握壽司', '现点现握寿司'),
  brand('fiocca-gelato', 34, 'Fiocca Gelato', '菲奧雪糕', '菲奥冰淇淋', 'Gelato, churned every morning', '每朝新鮮攪製的意式雪糕', '每天早上现做的意式冰淇淋'),
]

/**
 * The sign after a key stands for the picture of the place: "*" for a shop's front, "+" for a restaurant's
 * interior.
 */
function brand(
  keyAndSign: string,
  category: number,
  en: string,
  tc: string,
  sc: string,
  aboutEn: string,
  aboutTc: string,
  aboutSc: string,
): Brand {
  // Without the sign, the key equals the one in the unit lists of the malls: "bellarose*" becomes
  // "bellarose". A sign left in place would make `storesOf` find no brand and silently drop the
  // shop. The pattern removes one sign only, so a row can carry just one.
  const key = keyAndSign.replace(/[*+]/, '')
  // The sign has to be read from the original argument, since `key` has already lost it.
  // "ninth-basket+" gives "dining/ninth-basket-interior".
  const inside = keyAndSign.endsWith('+') ? `dining/${key}-interior` : null
  // "bellarose*" gives "shops/bellarose-front", and "petra-loom", without a sign, falls through
  // both tests to null. The sign alone picks the folder, not the category: "jade-kettle*" is in
  // the dining category 34 but has a shop front.
  const placePicture = keyAndSign.endsWith('*') ? `shops/${key}-front` : inside
  // The names and descriptions arrive as six plain strings, so the compiler can't notice two
  // swapped languages; the order is English, Traditional, then Simplified Chinese for both.
  return {
    key,
    name: text(en, tc, sc),
    category,
    about: text(aboutEn, aboutTc, aboutSc),
    placePicture,
  }
}

/**
 * Decided by the category's kind, not by the picture or a range of ids: "oat-and-ember" in 34
 * counts as dining although its picture is a shop front. An unknown category gives false.
 */
export function isDining({ category }: Brand): boolean {
  return categories.some(({ id, kind }) => id === category && kind === 'Dining')
}

/**
 * Returns the brand's own category, not the top-level one: for "bellarose" that is 11, whose
 * `parentId` leads on to 10. The result is the shared entry of the list, not a copy.
 */
export function findCategory({ category }: Brand): Category {
  // The assertion holds because each row of `brands` uses an id from `categories`. It checks
  // nothing at run time, so a brand with another id would yield undefined here, where `isDining`
  // would just return false.
  return categories.find(({ id }) => id === category)!
}
