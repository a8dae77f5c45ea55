import {
  type BatcherOptions,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  ExtensionType,
  GlProgram,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
} from 'pixi.js';

// Many phones calculate with only 16 bits otherwise, too few for the position of a pixel in a large texture.
GlProgram.defaultOptions.preferredFragmentPrecision = 'highp';

/** Part of the shader that draws patches grey or lighter, in the same draw call as the others. */
const lightBit = {
  name: 'light-bit',
  vertex: {
    header: 'out float vGrey;out float vGlow;',
    main: `
      vGrey = aTextureIdAndRound.x == 2.0 ? 1.0 : 0.0;
      vGlow = max(0.0, aTextureIdAndRound.x - 3.0) / 252.0;`,
  },
  fragment: {
    header: 'in float vGrey;in float vGlow;',
    main: `
      outColor.rgb = mix(outColor.rgb, vec3(dot(outColor.rgb, vec3(0.3, 0.59, 0.11))), vGrey);
      outColor.rgb = mix(outColor.rgb, vec3(outColor.a), vGlow);`,
  },
};

class PatchShader extends Shader {
  constructor(readonly maxTextures: number) {
    super({
      glProgram: compileHighShaderGlProgram({
        name: 'patch',
        bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, lightBit],
      }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
  }
}

let shader: PatchShader | null = null;

/** Combines patches into few draw calls. */
export class PatchBatcher extends DefaultBatcher {
  static override extension = { type: [ExtensionType.Batcher], name: 'patch' } as never;

  constructor(options: BatcherOptions) {
    super(options);
    this.name = 'patch' as 'default';
    shader ??= new PatchShader(options.maxTextures!);
    this.shader = shader;
  }
}
