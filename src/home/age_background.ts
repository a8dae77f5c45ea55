import { fileOf, PerAgeSprite } from '../ui/per_age_sprite';

/** For the land of the home base. */
export class AgeBackground extends PerAgeSprite {
  protected override artAge(age: number): number {
    return age;
  }

  protected override pathOf(path: string, artAge: number): string | undefined {
    const file = fileOf(path, 3);
    return file && `images/age/age${artAge}/${file}`;
  }

  protected override restOpacity(): number {
    return 255;
  }
}
