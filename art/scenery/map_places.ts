/**
 * What stands beside the roads of the eight campaign maps. A place is a list of things: "<name> <x> <y> <width>". x and y
 * are the distance of the thing's foot from the middle of the place, to the right and down. The map enlarges x and the
 * width a little. "b5" is the building of type 5, "fort" a base of the enemy, and "pyramid" a pyramid. Other names are
 * icons; ":215" turns their colours by 215 degrees.
 */
export interface MapPlan {
  /** Colours of the land, from the first stage to the last. */
  ground: string[];
  /**
   * One plan has one road surface from start to end, whereas the ground changes colour from stage
   * to stage. The union is closed, so the compiler rejects a surface that is not listed here, and
   * a new one has to be added to this type before a plan can use it. Several plans may share a
   * surface: "earth" serves the first, third and fourth plan, and "snow" the second and seventh.
   * The surface is independent of the streams, so a snow road can still cross water, as the second
   * plan does at bend 4.
   */
  road: 'earth' | 'snow' | 'stone' | 'asphalt' | 'light';
  /** Icons of the trees. */
  woods: string[];
  /** Icons of small things on the ground. */
  litter: string[];
  /** Rivers, rails and other obstacles, by number of the bend that they cross. The lowest bend is 0. */
  streams: Record<number, 'water' | 'ice' | 'rails' | 'highway' | 'lava' | 'canyon'>;
  /**
   * Commas separate the things of a place and single spaces separate the four fields, so a name
   * must contain neither and uses hyphens instead. In "sauropod -62 26 122" the foot is 62 left of
   * the middle and 26 below it, and the width is 122. A negative y, as in "palm-tree 120 -6 112",
   * puts the foot above the middle. The compiler sees plain strings, so a misspelt name or a lost
   * number still compiles. The colour turn is written with a colon here, but stand in scenery.ts
   * splits at a space, so these names can't go to it unchanged.
   */
  places: string[];
}

/**
 * The position of an entry in places matters, because it matches the numbers in streams. In the
 * third plan, bends 2 and 6 are water, and places[2] and places[6] hold the sailboat and the
 * canoe. Adding or removing an entry shifts the later ones, so the stream numbers must move with
 * them. The ground list is not tied to places this way: the last plan has 8 colours for 17 places.
 * The first plan is at index 0, while landIcons in scenery.ts keeps index 0 empty and starts at 1,
 * so the same number picks different lands in the two lists.
 */
export const mapPlans: MapPlan[] = [
  {
    ground: ['#8fce4a', '#9bd655', '#b4dd7c', '#dceedd'],
    road: 'earth',
    woods: ['palm-tree', 'deciduous-tree', 'palm-tree', 'palm-tree'],
    litter: ['hibiscus', 'herb', 'rock', 'bone', 'seedling'],
    streams: {},
    places: [
      'sauropod -62 26 122, nest-with-eggs 60 34 64, palm-tree 120 -6 112, egg 16 44 26, hibiscus 104 44 40',
      'volcano -60 4 150, t-rex 70 26 112, bone 0 44 44, rock 132 40 40',
    ],
  },
  {
    ground: ['#dff1fb', '#cfe8f8', '#e4f3fb', '#d6ebf2', '#ece6c4'],
    road: 'snow',
    woods: ['evergreen-tree', 'evergreen-tree', 'evergreen-tree:20'],
    litter: ['rock', 'wood', 'ice', 'brown-mushroom', 'herb'],
    streams: { 1: 'ice', 4: 'water' },
    places: [
      'b1 -60 20 150, snowman 54 34 82, sled 120 44 66, evergreen-tree 132 -14 100',
      'seal -20 30 70, fishing-pole 40 24 52, penguin 96 34 46',
      'mammoth -90 22 124, mammoth 30 36 96, evergreen-tree 120 10 118, bone -20 48 40',
      'b3 -50 18 150, pick 60 40 46, deer 112 32 88',
      'canoe -50 34 80, seal 30 36 70, fish 96 44 38',
      'evergreen-tree -110 10 120, bison 0 34 104, rabbit 90 40 46, brown-mushroom 130 40 36',
      'fort -40 44 108, fire 96 40 48, wood 136 44 44',
    ],
  },
  {
    ground: ['#ecc878', '#f0d28c', '#e2c874', '#f2d690', '#e0cc78', '#a8cf64'],
    road: 'earth',
    woods: ['palm-tree', 'palm-tree', 'deciduous-tree:215', 'cactus'],
    litter: ['rock', 'cactus', 'amphora', 'tulip', 'scorpion'],
    streams: { 2: 'water', 6: 'water' },
    places: [
      'pyramid -60 24 170, pyramid 70 34 116, two-hump-camel 132 44 78',
      'b1 -70 20 150, amphora 22 42 44, palm-tree 66 10 110, b2 126 30 118',
      'sailboat -40 30 86, crocodile 60 36 70, lotus 120 40 40',
      'japanese-castle -50 20 130, cherry-blossom 44 40 40, rabbit 100 40 50',
      'camel -100 30 92, two-hump-camel 0 38 88, camel 96 30 76, cactus 148 16 56',
      'classical-building -60 16 130, moai 40 30 74, b9 118 26 122',
      'canoe -40 34 82, water-buffalo 50 30 80, sheaf-of-rice 118 40 56',
      'fort -40 44 108, red-paper-lantern 92 40 40, snake 130 42 50',
      'shinto-shrine -50 22 124, deciduous-tree:215 46 10 110, carp-streamer 110 26 76',
      'b8 -60 20 140, elephant 54 34 104, peacock 128 40 64',
      'pyramid -50 24 170, scorpion 44 44 46, leopard 104 34 92',
    ],
  },
  {
    ground: ['#6fbf4f', '#86cc58', '#74c25c', '#9ad05c', '#7fc666', '#a9b86a'],
    road: 'earth',
    woods: ['deciduous-tree', 'evergreen-tree', 'deciduous-tree', 'evergreen-tree'],
    litter: ['tulip', 'sunflower', 'herb', 'rock', 'wood', 'mushroom'],
    streams: { 1: 'water', 5: 'water', 8: 'water' },
    places: [
      'b2 -70 20 150, ewe 30 40 58, ewe 84 30 50, hut 130 24 84',
      'swan -30 34 62, duck 36 40 40, turtle 92 40 44',
      'b5 -60 18 150, sheaf-of-rice 34 40 60, horse 104 32 88',
      'fort -40 44 108, shield 92 42 44, crossed-swords 134 42 44',
      'cow -80 32 86, ox 16 38 80, honey-pot 78 42 44, deciduous-tree 128 10 112',
      'canoe -40 34 78, beaver 40 38 54, otter 104 40 54',
      'castle -60 20 132, tent 50 38 74, horse 122 30 90',
      'b4 -60 20 144, dagger 20 42 40, b8 100 28 132',
      'swan -40 34 66, swan 26 38 54, lotus 90 42 38',
      'dragon -50 22 132, bone 40 44 40, skull 78 44 38, money-bag 122 42 50',
      'fort -40 44 108, ram 98 38 60, wood 142 42 44',
      'b6 -60 20 146, church 50 26 100, rooster 120 42 48',
    ],
  },
  {
    ground: ['#a9b86a', '#c3b264', '#b9a05a', '#c4a866', '#aab06a', '#86c96a'],
    road: 'stone',
    woods: ['deciduous-tree:290', 'evergreen-tree', 'deciduous-tree:315', 'deciduous-tree:300'],
    litter: ['maple-leaf', 'brown-mushroom', 'bucket', 'wood', 'rock', 'fallen-leaf'],
    streams: { 1: 'rails', 4: 'water', 7: 'rails' },
    places: [
      'b4 -60 20 150, gear 30 42 46, b5 100 28 128',
      'locomotive -90 12 92, railway-car -14 12 74, railway-car 54 12 74, railway-car 122 12 74',
      'circus-tent -70 22 130, ferris-wheel 44 20 124, elephant 124 40 70',
      'factory -60 18 150, oil-drum 26 42 44, b3 104 28 130',
      'ship -40 38 100, anchor 60 42 44, ferry 120 34 72',
      'fort -40 44 108, bomb 92 42 44, oil-drum 132 42 42',
      'b1 -60 20 146, top-hat 26 42 38, bicycle 70 40 56, b9 128 24 110',
      'locomotive -60 12 92, railway-car 16 12 74, railway-car 84 12 74',
      'balloon -80 0 60, carousel-horse -10 28 96, b8 90 26 132',
      'hot-beverage -84 42 40, b2 -10 20 144, chipmunk 84 40 54, deciduous-tree:300 134 12 108',
      'factory -60 20 140, factory 50 30 110, fire-engine 128 42 72',
    ],
  },
  {
    ground: ['#86c96a', '#7ccb80', '#8fd07a', '#f0dca2', '#8fd07a', '#a8d8a8', '#cfe6fa'],
    road: 'asphalt',
    woods: ['deciduous-tree', 'evergreen-tree', 'deciduous-tree', 'palm-tree'],
    litter: ['tulip', 'sunflower', 'blossom', 'rosette', 'four-leaf-clover'],
    streams: { 1: 'highway', 4: 'water', 7: 'highway' },
    places: [
      'b1 -70 20 150, fountain 30 40 64, b9 112 24 128',
      'bus -90 -8 78, automobile -10 26 62, taxi 60 -8 62, police-car 126 26 64',
      'office-building -100 10 100, hospital -10 26 100, school 90 24 104, ambulance 30 46 50',
      'stadium -50 26 140, soccer-ball 44 44 34, roller-coaster 106 26 116',
      'speedboat -50 34 84, sailboat 40 28 74, dolphin 112 36 60',
      'umbrella-on-ground -90 34 80, palm-tree -20 16 116, tropical-drink 40 44 40, volleyball 84 44 34, b8 140 20 110',
      'fort -40 44 108, helicopter 110 10 96',
      'articulated-lorry -80 -8 92, racing-car 4 26 64, minibus 74 -8 66, motorcycle 124 26 48',
      'department-store -90 20 120, tokyo-tower 10 22 116, bank 104 26 108, taxi 50 46 52',
      'small-airplane -90 16 100, b5 20 22 132, airplane 122 16 86',
      'house-with-garden -80 26 104, playground-slide 20 38 72, b7 116 24 124',
    ],
  },
  {
    ground: ['#cfe6fa', '#bdd8f4', '#d8e9fb', '#c2d2f2', '#d6dcfa', '#b9c4ee'],
    road: 'snow',
    woods: ['evergreen-tree:40', 'evergreen-tree:60', 'evergreen-tree:40'],
    litter: ['ice', 'snowflake', 'rock', 'ice'],
    streams: { 2: 'ice', 5: 'canyon', 8: 'ice' },
    places: [
      'b1 -60 20 150, penguin 32 42 48, penguin 72 36 44, b5 130 22 120',
      'seal -70 36 84, fish 4 44 36, penguin 60 38 54, evergreen-tree:40 132 10 104',
      'spouting-whale -40 30 96, penguin 50 38 46, penguin 90 42 40',
      'satellite-antenna -80 20 110, b9 20 22 132, telescope 116 36 62',
      'fort -40 44 108, mechanical-arm 104 38 62',
      '',
      'b7 -70 20 140, dna 20 42 44, b2 104 26 132',
      'helicopter -70 14 104, tent 30 38 74, skis 88 44 44, snowman 132 36 66',
      'ship -40 36 104, seal 70 40 62',
      'b4 -70 20 146, gear 26 40 56, toolbox 84 38 60',
      'fort -40 44 108, satellite 112 14 84',
    ],
  },
  {
    ground: ['#e0764a', '#ea8c56', '#d8673f', '#e27c50', '#cc5c48', '#e28454', '#d4653f', '#f0a266'],
    road: 'light',
    woods: ['cactus:60', 'palm-tree:120', 'cactus:90', 'cactus:60'],
    litter: ['rock', 'gem-stone', 'seedling', 'rock', 'mushroom:200'],
    streams: { 2: 'canyon', 6: 'lava', 9: 'canyon', 13: 'lava' },
    places: [
      'b1 -70 20 150, rocket 30 20 96, b2 116 26 126',
      'alien-monster -80 34 66, flying-saucer 10 10 116, alien-monster 104 38 56',
      'flying-saucer 10 4 100',
      'b3 -60 20 144, gem-stone 26 42 48, gem-stone 66 38 36, pick 110 42 44',
      'satellite-antenna -80 20 104, astronaut -4 40 66, b5 96 24 134',
      'fort -40 44 108, alien-monster 106 36 66',
      '',
      'b9 -70 20 138, telescope 20 38 64, astronaut 90 30 72',
      'octopus:200 -80 32 92, egg:200 0 42 44, snail:180 66 42 52, palm-tree:120 126 12 112',
      '',
      'b4 -70 20 146, rocket 40 16 104, rocket 110 22 84',
      'fort -40 44 108, flying-saucer 108 4 100',
      'b7 -70 20 140, potted-plant 18 42 44, b8 104 24 130',
      '',
      'b6 -60 20 150, globe-showing-asia-australia 50 38 62, trophy 120 34 74',
      'alien-monster -80 34 74, alien-monster 0 40 62, gem-stone 80 40 56, cactus:60 132 20 92',
      'b5 -70 20 140, satellite 30 10 90, b1 116 26 130',
    ],
  },
];
