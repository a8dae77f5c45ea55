import { ExtensionType, extensions, type GlTexture, TextureSource } from 'pixi.js';

/** New pixels for a part of a texture. */
export interface Piece {
  /** The pixels, or an image from which a strip is taken. */
  pixels: Uint8Array | ImageBitmap | HTMLCanvasElement;
  /** First row of the strip in the image. */
  fromY: number;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A texture that is uploaded in pieces. Keeps no copy of the pixels. */
export class PiecedSource extends TextureSource {
  /** The pieces of the current `write`. */
  pieces: Piece[] = [];

  /** With `levels` above 1 it has mipmaps. The last `write` creates them. */
  constructor(width: number, height: number, levels = 1) {
    super({ width, height, alphaMode: 'premultiply-alpha-on-upload', autoGarbageCollect: false });
    this.uploadMethodId = 'pieces';
    this.mipLevelCount = levels;
  }

  /** Uploads pieces. The texture must be initialised on the graphics card. */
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
    // Allocates the texture at first, and again after a lost graphics context.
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
