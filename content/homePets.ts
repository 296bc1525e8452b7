/** The pets that can appear on a home's map. An animation's id is the pet's id times 1000 plus its place in `POSES`. */
export const POSES = ['happy', 'idle', 'left', 'right', 'jump', 'sick', 'nap'] as const;
export type Pose = (typeof POSES)[number];

/** The home's dog and cat, and the two mates of the tutorial. */
export const MAP_PETS = {
  1001: POSES,
  2001: ['idle', 'left', 'right', 'happy', 'nap'],
  1003: ['idle'],
  1004: ['idle'],
} as const satisfies Record<number, readonly Pose[]>;
export type MapPet = keyof typeof MAP_PETS;

export const animationId = (pet: number | string, pose: Pose): number =>
  Number(pet) * 1000 + POSES.indexOf(pose);

/** The foods of the dog's meals, from type 1. */
export const FOODS = ['meat', 'fish', 'carrot', 'apple', 'milk', 'donut'] as const;
export type Food = (typeof FOODS)[number];
