/**
 * Lists the sounds of the game and gives access to them by id. The literal keys of `rows` produce
 * the type `AudioId`, so code and other tables that name a sound are checked at compile time.
 * `sAudioConfig` offers the same rows in two ways: through `config` for ids known in code, and
 * through `getEntry` for ids that are plain strings at run time.
 */
export interface AudioRow {
  /**
   * Repeats the row's key; keep the two equal when adding a sound. The path can't serve as an id,
   * because `loginBGM` and `gameBGM` share one clip.
   */
  id: string;
  type: 'music' | 'soundEffect';
  /** Path of the clip, without extension. */
  path: string;
}

/**
 * `satisfies` checks the rows but keeps their exact keys. An annotation as `Record<string,
 * AudioRow>` would widen `AudioId` to any string.
 */
const rows = {
  loginBGM: { id: 'loginBGM', type: 'music', path: 'audio/music/main' },
  gameBGM: { id: 'gameBGM', type: 'music', path: 'audio/music/main' },
  battleBGM: { id: 'battleBGM', type: 'music', path: 'audio/music/battle' },
  hit1001: { id: 'hit1001', type: 'soundEffect', path: 'audio/sound/soldier/hit1001' },
  die1001: { id: 'die1001', type: 'soundEffect', path: 'audio/sound/soldier/die1001' },
  hit1002: { id: 'hit1002', type: 'soundEffect', path: 'audio/sound/soldier/hit1002' },
  die1002: { id: 'die1002', type: 'soundEffect', path: 'audio/sound/soldier/die1002' },
  range1002: { id: 'range1002', type: 'soundEffect', path: 'audio/sound/soldier/range1002' },
  hit1003: { id: 'hit1003', type: 'soundEffect', path: 'audio/sound/soldier/hit1003' },
  die1003: { id: 'die1003', type: 'soundEffect', path: 'audio/sound/soldier/die1003' },
  bomb: { id: 'bomb', type: 'soundEffect', path: 'audio/sound/soldier/bomb' },
  die1004: { id: 'die1004', type: 'soundEffect', path: 'audio/sound/soldier/die1004' },
  buttonClick: { id: 'buttonClick', type: 'soundEffect', path: 'audio/sound/ui/button_click' },
  buttonClose: { id: 'buttonClose', type: 'soundEffect', path: 'audio/sound/ui/button_close' },
  switchTab: { id: 'switchTab', type: 'soundEffect', path: 'audio/sound/ui/switch_tab' },
  popUI: { id: 'popUI', type: 'soundEffect', path: 'audio/sound/ui/pop_ui' },
  slotMachineTurn: { id: 'slotMachineTurn', type: 'soundEffect', path: 'audio/sound/ui/slot_machine_turn' },
  reward: { id: 'reward', type: 'soundEffect', path: 'audio/sound/ui/reward' },
  summon: { id: 'summon', type: 'soundEffect', path: 'audio/sound/ui/summon' },
  beginningBonfire: { id: 'beginningBonfire', type: 'soundEffect', path: 'audio/sound/ui/beginning_bonfire' },
  flipCard: { id: 'flipCard', type: 'soundEffect', path: 'audio/sound/ui/flip_card' },
  victory: { id: 'victory', type: 'soundEffect', path: 'audio/sound/ui/victory' },
  build: { id: 'build', type: 'soundEffect', path: 'audio/sound/ui/build' },
  cyclone: { id: 'cyclone', type: 'soundEffect', path: 'audio/sound/ui/cyclone' },
  warning: { id: 'warning', type: 'soundEffect', path: 'audio/sound/ui/warning' },
  flyerSend: { id: 'flyerSend', type: 'soundEffect', path: 'audio/sound/ui/flyer_send' },
  joinBattle: { id: 'joinBattle', type: 'soundEffect', path: 'audio/sound/ui/join_battle' },
  completeQuestMain: {
    id: 'completeQuestMain',
    type: 'soundEffect',
    path: 'audio/sound/ui/complete_quest_main',
  },
  descend: { id: 'descend', type: 'soundEffect', path: 'audio/sound/beginning/descend' },
  beginningBGM: { id: 'beginningBGM', type: 'soundEffect', path: 'audio/music/beginning' },
} as const satisfies Record<string, AudioRow>;

/**
 * Grows with each new row. Removing a row that is still named elsewhere, such as `die1003` in the
 * avatars, stops compilation.
 */
export type AudioId = keyof typeof rows;

/**
 * The same object with the wider row type, so that readers see an `AudioRow` and not a union of
 * literals.
 */
const config: Record<AudioId, AudioRow> = rows;

/** All sounds by id. Write `config.reward` in code, so that the compiler finds a wrong id. */
export const sAudioConfig = {
  config,
  // The own-key test keeps out names that objects inherit: 'reward' gives its row, while
  // 'toString' gives undefined and not a function.
  getEntry: (id: string): AudioRow | undefined =>
    Object.hasOwn(config, id) ? config[id as AudioId] : undefined,
  getAll: () => config,
};
