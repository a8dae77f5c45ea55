import { fileOf, PerAgeSprite } from './per_age_sprite';

/** The age whose interface pictures are used. The first two ages share theirs. */
export const getUIAge = (age: number): number => (age <= 2 ? 1 : age);

/** A picture of the interface that changes with the player's age. */
export class AgeSprite extends PerAgeSprite {
  private opacity = 255;

  override onLoad(): void {
    this.opacity = this.node.opacity;
  }

  protected override artAge(age: number): number {
    return getUIAge(age);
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
