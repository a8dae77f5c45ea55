/** Text colours that are readable on the interface pictures of an age. */
export interface AgeLook {
  /** Headings on paper. */
  heading: number;
  // Outlines of white letters on a title's ribbon, on tabs and on notices.
  ribbon: number;
  tabOn: number;
  tabOff: number;
  notice: number;
}

const first: AgeLook = {
  heading: 0xa85a1c,
  ribbon: 0x5e1f0e,
  tabOn: 0x9a4d04,
  tabOff: 0x552a17,
  notice: 0xa03c06,
};

/** Key: the age whose pictures are used. The first two ages share theirs. */
export const ageLooks: Record<number, AgeLook> = {
  1: first,
  3: { heading: 0x1c6b57, ribbon: 0x7a1014, tabOn: 0x9a4d04, tabOff: 0x0f4437, notice: 0xa03c06 },
  4: { heading: 0x3a4f8f, ribbon: 0x14306e, tabOn: 0x9a4d04, tabOff: 0x28335a, notice: 0xa03c06 },
  5: { heading: 0x8f4a18, ribbon: 0x3f1019, tabOn: 0x9a4d04, tabOff: 0x22364a, notice: 0xa03c06 },
  6: { heading: 0x1f5f96, ribbon: 0x0b2140, tabOn: 0x9a4406, tabOff: 0x123a63, notice: 0xa03c06 },
  7: { heading: 0x4a3cc0, ribbon: 0x241a6b, tabOn: 0x9a4d04, tabOff: 0x271f78, notice: 0xa03c06 },
  8: { heading: 0xa8432a, ribbon: 0x0b4733, tabOn: 0x9a4406, tabOff: 0x561d28, notice: 0xa03c06 },
};
