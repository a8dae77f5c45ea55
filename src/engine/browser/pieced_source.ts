import { ExtensionType, extensions, type GlTexture, TextureSource } from 'pixi.js';

/** A part of a texture, and what it is to show. */
export interface Piece {
  /** Pixels of its own, or an image from which it takes a strip. */
  pixels: Uint8Array | ImageBitmap;
  /** Rows of the image above the strip. */
  fromY: number;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A texture that gets its pixels piece by piece, and keeps no copy of them. */
export class PiecedSource extends TextureSource {
  /** On their way to the graphics card. */
  pieces: Piece[] = [];

  /** With `levels` above 1 there are smaller copies, made by the last `write`. */
  constructor(width: number, height: number, levels = 1) {
    super({ width, height, alphaMode: 'premultiply-alpha-on-upload', autoGarbageCollect: false });
    this.uploadMethodId = 'pieces';
    this.mipLevelCount = levels;
  }

  /** The card must know the texture already. */
  write(pieces: Piece[], isLast = true): void {
    this.pieces = pieces;
    this.autoGenerateMipmaps = isLast && this.mipLevelCount > 1;
    this.update();
    this.pieces = [];
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'pieces' },
  upload(source: PiecedSource, texture: GlTexture, gl: WebGL2RenderingContext) {
    const { target, format, type, internalFormat } = texture;
    const { pixelWidth, pixelHeight } = source;
    // Empty at first, and again after the card has lost it.
    if (texture.width !== pixelWidth || texture.height !== pixelHeight) {
      gl.texImage2D(target, 0, internalFormat, pixelWidth, pixelHeight, 0, format, type, null);
      texture.width = pixelWidth;
      texture.height = pixelHeight;
    }
    for (const { pixels, fromY, x, y, width, height } of source.pieces) {
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, fromY);
      gl.texSubImage2D(target, 0, x, y, width, height, format, type, pixels as ImageBitmap);
    }
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
  },
});
