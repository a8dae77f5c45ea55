/** The z-order of the views below the node "Canvas". */
export const sGUIZorder = {
  scene: 20,
  stack: 80,
  dialog: 200,
  tips: 300,
  guide: 400,
  notice: 500,
  loading: 600,
  system: 700,
} as const;
