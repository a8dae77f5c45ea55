/*
 * Describes the figure, the sounds and the measures of each soldier, skins included. Most soldiers
 * differ little from each other, so `row` holds a full set of defaults, and small named parts such
 * as `flying` or `club` replace some of them. A line of the table therefore names an id, a figure
 * and only its differences. The sounds are ids of the audio table and are checked by the compiler
 * where the parts are declared.
 */
import type { AudioId } from './audio_config';
import { table } from './table';

/** How a soldier looks and sounds. */
export interface AvatarRow {
  id: number;
  spine: string;
  spineFaceRight: boolean;
  /** Height above the lane. 0 for soldiers on the ground. */
  height: number;
  /** Where the soldier's own shots start. */
  shootOffset: [x: number, y: number];
  /** Where the shots of others hit the soldier. */
  hitOffset: [x: number, y: number];
  /** Height of the health bar above the soldier's node. */
  hpHeight: number;
  /** An area that damage numbers don't cover. `x` and `y` are its centre, measured from the soldier's feet. */
  face?: { x: number; y: number; width: number; height: number };
  /** Rows of `sAudioConfig`. */
  hitSound: AudioId;
  /**
   * No row replaces the default, so this is 'range1002' throughout the table.
   */
  rangeHitSound: AudioId;
  dieSound: AudioId;
}

/**
 * `as const` keeps the sound a literal here and in the next parts. As a plain string it wouldn't
 * fit `AudioId`. `tall` holds just a number and needs none.
 */
const flying = { height: 300, dieSound: 'die1003' } as const;
const club = { hitSound: 'hit1001' } as const;
const blade = { hitSound: 'hit1002' } as const;
const small = { dieSound: 'die1001' } as const;
const big = { dieSound: 'die1004' } as const;
const tall = { hpHeight: 150 };
const shootsFrom = (x: number, y: number): Partial<AvatarRow> => ({ shootOffset: [x, y] });

/**
 * The parts are applied from left to right, and the last one wins. Row 7006 has `flying, big`: the
 * height 300 comes from `flying`, but the sound is 'die1004', because `big` also sets `dieSound`
 * and stands later. The defaults are a new object in each call, so rows don't share them.
 */
const row = (id: number, figure: string, ...own: Partial<AvatarRow>[]): AvatarRow =>
  Object.assign(
    {
      id,
      spine: `spine/soldier/${figure}`,
      spineFaceRight: false,
      height: 0,
      shootOffset: [0, 50],
      hitOffset: [0, 50],
      hpHeight: 100,
      hitSound: 'hit1003',
      rangeHitSound: 'range1002',
      dieSound: 'die1002',
    },
    ...own,
  );

/**
 * The skins get the ids 10010 + skin, which gives 10011 to 10016. The `face` of 900001 is given by
 * its centre: x runs from -96 - 75 = -171 to -21, and y from 140 - 85 = 55 to 225.
 */
export const sAvatarConfig = table<AvatarRow>([
  row(1001, 'yuanshirenzhanshi', club, small),
  row(1002, 'manhuangdangongshou', club, small),
  row(1003, 'yilongbushou', flying),
  row(2001, 'julonglieren', club),
  row(2002, 'yuanshishifushou'),
  row(2003, 'yuanshichangmaoshou'),
  row(2004, 'bingxuejisi', small),
  row(2005, 'jianchihuqishi', club, big),
  row(2006, 'mengmazhanshi', club, big),
  row(2007, 'daolonglieren', flying, shootsFrom(40, 20)),
  row(3001, 'jianjiaqiangshou', blade),
  row(3002, 'liannugongshou'),
  row(3003, 'muniuliuma', club, big),
  row(3004, 'jiguanzhanying', flying, shootsFrom(20, 30)),
  row(3005, 'hulangsheshou', shootsFrom(0, 70)),
  row(3006, 'conglinwushi'),
  row(4001, 'qingjiajianshi', blade),
  row(4002, 'lingbiannushou', small),
  row(4003, 'zhongzhuangqishi', big),
  row(4004, 'guangzhidafashi', shootsFrom(50, 30)),
  row(4005, 'weijingzhanshi', blade),
  row(4006, 'shijiuqishi', flying),
  row(5001, 'tuhuoqiangshou', shootsFrom(40, 50)),
  row(5002, 'gongjueshiwei'),
  row(5003, 'kongtouzhadanren'),
  row(5004, 'airenzhishengji', flying),
  row(5005, 'liulangfashi', small),
  row(5006, 'minifeiting', flying),
  row(6001, 'tezhongbing'),
  row(6002, 'jiqiangshou', shootsFrom(40, 40)),
  row(6003, 'jujishou', shootsFrom(40, 40)),
  row(6004, 'xiaoxingzhuangjiache', big),
  row(6005, 'wurenji', flying),
  row(6006, 'kexuekuangren'),
  row(7001, 'xingjizhanshi', blade),
  row(7002, 'jidizhanche', big),
  row(7003, 'jijiakuangtu', big),
  row(7004, 'feidie', flying),
  row(7005, 'jidimofashi', small),
  row(7006, 'xingjizhanjian', flying, big),
  row(8001, 'xingwa', small),
  row(8002, 'xingyuan', flying),
  row(8003, 'xingma', big),
  row(8004, 'xingyao', flying),
  row(8005, 'xingmiao', small),
  row(8006, 'xingjishihuangzhe'),
  // Skins of the first soldier.
  ...[1, 2, 3, 4, 5, 6].map((skin) => row(10010 + skin, `yuanshirenzhanshi_pifu${skin}`, club, small)),
  row(100001, 'qingyanwushi'),
  row(100002, 'dengpaochaoren', small, tall),
  row(100003, 'yidalipao', big, tall),
  row(100004, 'lanxingren', small, tall),
  row(100005, 'wushiyingsui', big),
  row(100006, 'hongyanchaoren'),
  row(900001, 'nianshou', club, big, { face: { x: -96, y: 140, width: 150, height: 170 } }),
  row(1000041, 'lanxingren_pifu1', small, tall),
]);
