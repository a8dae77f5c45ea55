import type { Batch, Batcher, BLEND_MODES, Matrix, Texture, Topology } from 'pixi.js';

/** Triangles with a texture. `positions` and `uvs` contain x and y in turn, `uvs` from 0 to 1. */
export interface PatchShape {
  positions: Float32Array;
  uvs: Float32Array;
  indices: Uint16Array;
}

export const QUAD_INDICES = new Uint16Array([0, 1, 2, 0, 2, 3]);

/** Textured triangles that PixiJS can draw together with others in one draw call. */
export class Patch implements PatchShape {
  readonly batcherName = 'patch';
  readonly topology: Topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly attributeOffset = 0;
  readonly indexOffset = 0;
  attributeSize: number;
  indexSize: number;
  blendMode: BLEND_MODES = 'normal';
  /** 0xAABBGGRR. Includes the opacity of all parents. */
  color = 0xffffffff;
  /** 1 rounds to whole pixels, 2 draws grey, 3 and more draws lighter. PixiJS knows only 0 and 1, but passes all to the shader. */
  roundPixels = 0 as 0 | 1;

  /** @internal */ _textureId = 0;
  /** @internal */ _attributeStart = 0;
  /** @internal */ _indexStart = 0;
  /** @internal */ _batcher: Batcher = null as unknown as Batcher;
  /** @internal */ _batch: Batch = null as unknown as Batch;

  positions: Float32Array;
  uvs: Float32Array;
  indices: Uint16Array;

  constructor(
    public texture: Texture,
    shape: PatchShape,
    public transform: Matrix,
  ) {
    this.positions = shape.positions;
    this.uvs = shape.uvs;
    this.indices = shape.indices;
    this.attributeSize = shape.positions.length / 2;
    this.indexSize = shape.indices.length;
  }

  set grey(value: boolean) {
    this.roundPixels = (value ? 2 : 0) as 0;
  }

  /** 0 to 1. 1 draws everything white. */
  set glow(value: number) {
    this.roundPixels = (value > 0 ? 3 + Math.round(value * 252) : 0) as 0;
  }

  /** Replaces another patch in the current draw call. Returns false if that isn't possible. */
  takePlaceOf(former: Patch): boolean {
    const fits =
      former._batch &&
      former.texture === this.texture &&
      former.blendMode === this.blendMode &&
      former.attributeSize === this.attributeSize &&
      former.indexSize === this.indexSize;
    if (!fits) return false;
    this._textureId = former._textureId;
    this._attributeStart = former._attributeStart;
    this._indexStart = former._indexStart;
    this._batcher = former._batcher;
    this._batch = former._batch;
    return true;
  }
}
