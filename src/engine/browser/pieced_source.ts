import { ExtensionType, extensions, type GlTexture, TextureSource } from 'pixi.js';

/** A part of an image, and where it goes in the texture. */
export interface Piece {
  image: ImageData | ImageBitmap;
  /** Upper left corner in the image. */
  fromX: number;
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
    for (const { image, fromX, fromY, x, y, width, height } of source.pieces) {
      gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, fromX);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, fromY);
      if (image instanceof ImageBitmap) {
        gl.texSubImage2D(target, 0, x, y, width, height, format, type, image);
        continue;
      }
      gl.pixelStorei(gl.UNPACK_ROW_LENGTH, image.width);
      gl.texSubImage2D(target, 0, x, y, width, height, format, type, image.data);
      gl.pixelStorei(gl.UNPACK_ROW_LENGTH, 0);
    }
    gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, 0);
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
  },
});
