/*
 * Picks the picture folder from the age and the file name, and keeps the opacity that the node has
 * at load as its resting value.
 */
import { fileOf, PerAgeSprite } from './per_age_sprite';

/** For the interface. The first two ages share their pictures. */
export class AgeSprite extends PerAgeSprite {
  private opacity = 255;

  override onLoad(): void {
    this.opacity = this.node.opacity;
  }

  protected override artAge(age: number): number {
    // Ages 0, 1 and 2 give 1, and age 3 stays 3.
    return Math.max(1, age === 2 ? 1 : age);
  }

  protected override pathOf(path: string, artAge: number): string | undefined {
    const file = fileOf(path, 4);
    const folder = file.startsWith('sx') ? 'mainsx' : 'main';
    return file && `images/${folder}/age/age${artAge}/${file}`;
  }

  protected override restOpacity(): number {
    return this.opacity;
  }
}
