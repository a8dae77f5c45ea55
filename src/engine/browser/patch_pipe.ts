/*
 * Puts the patches of node views into PixiJS batches. When the draw calls are built, patches are
 * posed, placed and added. For a later change, contents are posed first, and without a new texture
 * their patches are only placed again and rewritten in their batch.
 */
import { ExtensionType, extensions, type InstructionSet, type Renderer } from 'pixi.js';
import type { NodeView } from './node_view';
import { PatchBatcher } from './patch_batcher';

/** Draws node views in PixiJS. */
class PatchPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'patch' };

  constructor(private renderer: Renderer) {}

  addRenderable(view: NodeView, instructions: InstructionSet): void {
    const { batch } = this.renderer.renderPipes;
    for (const content of view.contents) {
      content.pose?.();
      place(view, content);
      for (const patch of content.patches) batch.addToBatch(patch, instructions);
    }
  }

  updateRenderable(view: NodeView): void {
    const { contents } = view;
    for (let i = 0; i < contents.length; i++) {
      const content = contents[i];
      place(view, content);
      const { patches } = content;
      // Needs the `_batcher` that a patch gets when it is added to a batch or takes another's
      // place.
      for (let j = 0; j < patches.length; j++) patches[j]._batcher.updateElement(patches[j]);
    }
  }

  /** Returns true if the draw calls must be built again. */
  validateRenderable(view: NodeView): boolean {
    // A view that becomes visible gets its pose when the draw calls are built.
    if (view.globalDisplayStatus < 7) return false;
    let anew = false;
    // Doesn't stop at the first true, because `pose` also chooses the pictures of the other
    // contents.
    for (const content of view.contents) if (content.pose?.()) anew = true;
    return anew;
  }

  destroy(): void {
    this.renderer = null as never;
  }
}

function place(view: NodeView, content: NodeView['contents'][number]): void {
  if (content.place) {
    content.place(view);
    return;
  }
  // Without `>>> 0`, an alpha of 0x80 or more would make the number negative.
  const color = ((view.groupColorAlpha & 0xff000000) | view.tintBgr) >>> 0;
  const { patches } = content;
  for (let i = 0; i < patches.length; i++) {
    patches[i].transform = view.groupTransform;
    patches[i].color = color;
  }
}

extensions.add(PatchPipe, PatchBatcher);
