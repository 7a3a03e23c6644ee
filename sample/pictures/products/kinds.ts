/*
 * Holds the catalogue that ties each product key to its name, its model builder and the data its
 * pictures print. The builders are stored as functions and run only when a picture supplies a
 * look, so the same entry can be drawn in different colours. The remaining fields steer particular
 * shots: detail aims the close-up, facts fill the table, size switches the drawing between
 * dimensioned views and a data sheet, and turn sets the viewing angle. Points in detail use the
 * same coordinates as the solids, so the two must be changed together.
 */
import type { Point, Solid } from '../solid'
import * as fair from './fair'
import type { Look } from './look'
import * as machines from './machines'
import * as materials from './materials'
import * as parts from './parts'

/**
 * Adding a product takes one entry of this shape; the drawing code reads these fields and has no
 * branches for particular keys.
 */
export interface Product {
  /**
   * Printed in the drawing's title bar and in the offer banner, so it has to fit both.
   */
  name: string
  /**
   * Receives the look chosen for the picture and returns the whole model in its own units. The
   * views are scaled to fit their boxes, so a model's absolute size is free, but its proportions
   * show.
   */
  solids(look: Look): Solid[]
  /** What the close-up shows, and where it is. */
  detail: [caption: string, ...at: Point]
  /**
   * Table rows, in the order written. Keys that look like whole numbers would move to the front,
   * as JavaScript lists those first. Each entry here has three rows, which fit both table
   * positions.
   */
  facts: Record<string, string>
  /** Length, width and height for the dimension drawing; goods without it get a data sheet. */
  size?: [number, number, number]
  /**
   * Horizontal viewing angle in degrees, 30 when left out. The close-up and the full views use it,
   * some of the latter with the sign flipped to show the other side; the drawing keeps its fixed
   * angles.
   */
  turn?: number
}

/**
 * Key order is part of the result: a product's position picks its first colour series, so a new
 * entry in the middle shifts the colours of those after it. The satisfies clause checks each entry
 * while keeping the exact keys, from which ProductKind is derived; a plain Record annotation would
 * widen that type to string. The granules entries call their builder at load time with fixed text
 * and colours, and the result of that call is what serves as solids. As an example of detail, the
 * chiller's 194, 71, 216 is the centre of its second fan: the cabinet starts at z 20 and is 196
 * high.
 */
export const kinds = {
  'injection-machine': {
    name: '伺服节能注塑机',
    solids: machines.injectionMachine,
    detail: ['触控操作系统', 302, -14, 132],
    facts: { 锁模力: '1600 kN', 注射量: '320 g', 电机功率: '18.5 kW' },
    size: [5200, 1350, 2100],
    turn: 40,
  },
  extruder: {
    name: '单螺杆挤出机',
    solids: machines.extruder,
    detail: ['分段加热料筒', 170, 40, 104],
    facts: { 螺杆直径: '65 mm', 长径比: '33:1', 产量: '150 kg/h' },
    size: [4100, 1500, 2260],
    turn: 40,
  },
  'twin-screw': {
    name: '双螺杆造粒机',
    solids: machines.twinScrew,
    detail: ['积木式机筒', 180, 36, 106],
    facts: { 螺杆直径: '75 mm', 转速: '600 r/min', 产量: '500 kg/h' },
    size: [5400, 1200, 1900],
    turn: 40,
  },
  'blow-machine': {
    name: '全自动吹瓶机',
    solids: machines.blowMachine,
    detail: ['精密合模机构', 106, 20, 116],
    facts: { 最大容积: '5 L', 模腔数: '4', 产能: '1200 个/h' },
    size: [2600, 2100, 3300],
  },
  crusher: {
    name: '强力塑料粉碎机',
    solids: machines.crusher,
    detail: ['一体化控制箱', 50, -8, 120],
    facts: { 功率: '15 kW', 刀片数: '21 片', 产量: '600 kg/h' },
    size: [1900, 1700, 2680],
  },
  dryer: {
    name: '不锈钢干燥料斗',
    solids: machines.dryer,
    detail: ['智能温控面板', 196, 34, 184],
    facts: { 容量: '100 kg', 功率: '6.5 kW', 控温精度: '±1 ℃' },
    size: [2250, 1500, 3200],
  },
  mixer: {
    name: '立式混色机',
    solids: machines.mixer,
    detail: ['一键启停控制', 232, 78, 130],
    facts: { 容量: '100 kg', 功率: '4 kW', 转速: '96 r/min' },
    size: [2320, 1700, 2680],
  },
  chiller: {
    name: '风冷式冷水机',
    solids: machines.chiller,
    detail: ['静音散热风机', 194, 71, 216],
    facts: { 制冷量: '30 kW', 水箱: '200 L', 冷媒: 'R410A' },
    size: [2660, 1420, 2160],
  },
  robot: {
    name: '五轴伺服机械手',
    solids: machines.robotArm,
    detail: ['真空吸盘治具', 271, -94, 46],
    facts: { 横行行程: '1800 mm', 负载: '5 kg', 取出时间: '0.9 s' },
    size: [3640, 2400, 3120],
  },
  conveyor: {
    name: '皮带输送机',
    solids: machines.conveyor,
    detail: ['调速驱动电机', 420, -30, 72],
    facts: { 带宽: '600 mm', 承重: '80 kg', 速度: '1–15 m/min' },
    size: [4800, 1200, 1300],
  },
  'temperature-controller': {
    name: '高温油式模温机',
    solids: machines.temperatureController,
    detail: ['微电脑控温', 40, 0, 206],
    facts: { 最高温度: '180 ℃', 加热功率: '12 kW', 控温精度: '±0.5 ℃' },
    size: [1200, 2260, 2380],
  },
  'mould-base': {
    name: '标准模架',
    solids: parts.mouldBase,
    detail: ['精密导柱导套', 32, 32, 190],
    facts: { 材质: 'S50C', 平行度: '0.02 mm', 交期: '3–5 天' },
    size: [350, 220, 305],
  },
  mould: {
    name: '精密注塑模具',
    solids: parts.mould,
    detail: ['镜面抛光型腔', 118, 110, 110],
    facts: { 模腔: '1 出 4', 模仁钢材: '4Cr13', 寿命: '100 万模次' },
    size: [385, 220, 260],
  },
  'hot-runner': {
    name: '针阀式热流道',
    solids: parts.hotRunner,
    detail: ['独立控温热嘴', 270, 14, 66],
    facts: { 点数: '4 点', 温差: '±1 ℃', 电压: '220 V' },
    size: [410, 180, 260],
  },
  screw: {
    name: '双合金螺杆料筒',
    solids: parts.screwAndBarrel,
    detail: ['氮化耐磨螺棱', 170, -20, 34],
    facts: { 直径: '30–200 mm', 硬度: 'HRC 60', 材质: '38CrMoAlA' },
    size: [1650, 330, 220],
    turn: 24,
  },
  'gear-pump': {
    name: '熔体齿轮泵',
    solids: parts.gearPump,
    detail: ['高精度泵腔', 90, 10, 131],
    facts: { 排量: '50 cc/r', 压力: '35 MPa', 温度: '320 ℃' },
    size: [840, 300, 460],
  },
  heater: {
    name: '不锈钢加热圈',
    solids: parts.heaterBands,
    detail: ['紧固锁扣', 110, 42, 40],
    facts: { 功率: '300–3000 W', 电压: '220/380 V', 耐温: '450 ℃' },
  },
  'servo-motor': {
    name: '交流伺服电机',
    solids: parts.servoMotor,
    detail: ['防水航插接头', 177, 46, 160],
    facts: { 功率: '3.8 kW', 转速: '1500 r/min', 防护: 'IP65' },
    size: [294, 150, 182],
  },
  bearing: {
    name: '深沟球轴承',
    solids: parts.bearing,
    detail: ['高精度钢珠', 232, -2, 206],
    facts: { 精度: 'P5 级', 材质: 'GCr15', 游隙: 'C3' },
  },
  valve: {
    name: '电磁液压阀组',
    solids: parts.hydraulicValve,
    detail: ['高频电磁线圈', 59, -50, 112],
    facts: { 通径: '6–16 mm', 压力: '31.5 MPa', 电压: 'DC 24 V' },
    size: [330, 215, 230],
  },
  masterbatch: {
    name: '高浓度色母粒',
    solids: materials.masterbatch,
    detail: ['色泽均匀鲜艳', 100, -40, 90],
    facts: { 颜料含量: '40%', 耐温: '280 ℃', 添加比例: '2–4%' },
    turn: 20,
  },
  pp: {
    name: '聚丙烯 PP 颗粒',
    solids: materials.granules('PP', 'P-300', '#f1efe8', '#2474d6'),
    detail: ['颗粒均匀饱满', 240, -80, 90],
    facts: { 熔指: '3.0 g/10min', 密度: '0.91 g/cm³', 级别: '拉丝级' },
    turn: 20,
  },
  abs: {
    name: 'ABS 通用颗粒',
    solids: materials.granules('ABS', 'A-100', '#efe2c0', '#d63b30'),
    detail: ['颗粒均匀饱满', 240, -80, 90],
    facts: { 熔指: '22 g/10min', 密度: '1.05 g/cm³', 级别: '注塑级' },
    turn: 20,
  },
  pc: {
    name: '聚碳酸酯 PC 颗粒',
    solids: materials.granules('PC', 'C-110', '#cbe4f5', '#178fa3'),
    detail: ['高透光颗粒', 240, -80, 90],
    facts: { 熔指: '10 g/10min', 密度: '1.20 g/cm³', 透光率: '89%' },
    turn: 20,
  },
  pvc: {
    name: '聚氯乙烯 PVC 颗粒',
    solids: materials.granules('PVC', 'SG-5', '#fafbfc', '#1c9a6c'),
    detail: ['颗粒均匀饱满', 240, -80, 90],
    facts: { 'K 值': '66–68', 密度: '1.40 g/cm³', 级别: '管材级' },
    turn: 20,
  },
  sheet: {
    name: '工程塑料板棒',
    solids: materials.sheets,
    detail: ['切面平整光洁', 230, 0, 100],
    facts: { 材质: 'POM / PA / PEEK', 厚度: '5–100 mm', 加工: '可零切' },
  },
  film: {
    name: '塑料薄膜卷材',
    solids: materials.film,
    detail: ['收卷整齐无皱', 290, 20, 72],
    facts: { 厚度: '0.02–0.2 mm', 宽度: '可定制', 材质: 'PE / PET / PP' },
  },
  pipe: {
    name: '塑料管材',
    solids: materials.pipes,
    detail: ['壁厚均匀达标', 126, -60, 113],
    facts: { 规格: 'DN20–DN315', 压力: '1.6 MPa', 材质: 'PVC / PE / PPR' },
  },
  bottle: {
    name: 'PET 塑料瓶',
    solids: materials.bottles,
    detail: ['食品级瓶盖', 140, 80, 350],
    facts: { 容量: '100–1000 ml', 材质: 'PET', 口径: '28 mm' },
    turn: 16,
  },
  preform: {
    name: 'PET 瓶坯',
    solids: materials.preforms,
    detail: ['标准螺纹瓶口', 118, -24, 200],
    facts: { 克重: '18–42 g', 口径: '28 / 30 mm', 材质: 'PET' },
  },
  box: {
    name: '塑料周转箱',
    solids: materials.crates,
    detail: ['加固提手', 150, 0, 200],
    facts: { 尺寸: '600×400 mm', 承重: '40 kg', 材质: 'HDPE' },
    size: [600, 400, 744],
  },
  cap: {
    name: '塑料瓶盖',
    solids: materials.caps,
    detail: ['防滑竖纹', 110, -90, 50],
    facts: { 口径: '28–38 mm', 材质: 'HDPE', 颜色: '可定制' },
  },
  ticket: {
    name: '展会门票',
    solids: fair.tickets,
    detail: ['扫码快速入场', 370, 0, 100],
    facts: { 类型: '专业观众票', 有效期: '当日有效', 入场: '扫码验票' },
    turn: 12,
  },
  booth: {
    name: '标准展位',
    solids: fair.booth,
    detail: ['接待咨询台', 135, 70, 60],
    facts: { 面积: '9 m²', 配置: '桌椅 射灯 楣板', 开口: '单开 / 双开' },
  },
} satisfies Record<string, Product>
