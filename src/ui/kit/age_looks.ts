/** What writing needs on the interface of an age, so that it reads well on each. */
export interface AgeLook {
  /** Names and captions on paper. */
  heading: number;
  /** The edge of white letters on the ribbon of a title, on tabs, and on good news. */
  ribbon: number;
  tabOn: number;
  tabOff: number;
  notice: number;
}

const first: AgeLook = {
  heading: 0xa85a1c,
  ribbon: 0x124a86,
  tabOn: 0x9a4d04,
  tabOff: 0x2c3f78,
  notice: 0xa03c06,
};

/** By the age whose pictures are worn: the first two share theirs. */
export const ageLooks: Record<number, AgeLook> = {
  1: first,
  3: { ...first },
  4: { ...first },
  5: { ...first },
  6: { ...first },
  7: { ...first },
  8: { ...first },
};
