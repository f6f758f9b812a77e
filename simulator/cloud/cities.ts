import type { CityNode } from '#/service/common';
import type { Context } from './context';

type Place = [id: string, english: string, chinese: string, within?: Place[]];

/** Two provinces have a "Taizhou", and in Chinese two have a "省直辖县". */
// prettier-ignore
const provinces: Place[] = [
  ['11', 'Beijing', '北京', [['1101', 'Beijing', '北京', [['110101', 'Dongcheng', '东城区'], ['110102', 'Xicheng', '西城区'], ['110108', 'Haidian', '海淀区']]]]],
  ['31', 'Shanghai', '上海', [['3101', 'Shanghai', '上海', [['310101', 'Huangpu', '黄浦区'], ['310115', 'Pudong', '浦东新区']]]]],
  ['32', 'Jiangsu', '江苏', [
    ['3205', 'Suzhou', '苏州', [['320506', 'Wuzhong', '吴中区'], ['320508', 'Gusu', '姑苏区']]],
    ['3212', 'Taizhou', '泰州', [['321202', 'Hailing', '海陵区'], ['321203', 'Gaogang', '高港区']]],
  ]],
  ['33', 'Zhejiang', '浙江', [
    ['3301', 'Hangzhou', '杭州', [['330102', 'Shangcheng', '上城区'], ['330106', 'Xihu', '西湖区'], ['330108', 'Binjiang', '滨江区']]],
    ['3310', 'Taizhou', '台州', [['331002', 'Jiaojiang', '椒江区'], ['331003', 'Huangyan', '黄岩区']]],
  ]],
  ['42', 'Hubei', '湖北', [
    ['4201', 'Wuhan', '武汉', [['420102', "Jiang'an", '江岸区'], ['420106', 'Wuchang', '武昌区']]],
    ['4290', 'County towns', '省直辖县', [['429004', 'Xiantao', '仙桃市']]],
  ]],
  ['46', 'Hainan', '海南', [
    ['4602', 'Sanya', '三亚', [['460202', 'Haitang', '海棠区']]],
    ['4690', 'County towns', '省直辖县', [['469002', 'Qionghai', '琼海市']]],
  ]],
];

export const cityTree = (context: Context, places = provinces): CityNode[] =>
  places.map(([value, english, chinese, within]) => ({
    value,
    label: context.say(english, chinese),
    children: within && cityTree(context, within),
  }));

/** "Hangzhou·Xihu", for the id of a district. */
export const districtName = (context: Context, cityId: string) =>
  cityTree(context)
    .flatMap(({ children = [] }) => children)
    .flatMap(({ label, children = [] }) => children.filter(({ value }) => value === cityId).map((each) => `${label}·${each.label}`))[0];
