import { fileOf, PerAgeSprite } from '../ui/per_age_sprite';

/** Shows a picture of the home map in the version of the player's age. */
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
