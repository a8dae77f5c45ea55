import { screen } from '../screen';
import { touches } from '../touch';
import { isTextField } from './text_input';

/** Passes touches, mouse and wheel to the engine. */
export function listenToPointer(canvas: HTMLCanvasElement): void {
  const place = (event: MouseEvent): { x: number; y: number } => {
    const area = canvas.getBoundingClientRect();
    return screen.fromWindow(event.clientX - area.left, event.clientY - area.top);
  };

  canvas.addEventListener('pointerdown', (event) => {
    if (event.pointerType === 'mouse' && event.button !== 0) return;
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    canvas.setPointerCapture(event.pointerId);
    // The first finger on the screen ends earlier touches, because browsers sometimes don't report their end.
    if (event.isPrimary) touches.cancelAll();
    const { x, y } = place(event);
    touches.begin(event.pointerId, x, y, event.timeStamp);
  });
  canvas.addEventListener('pointermove', (event) => {
    if (!canvas.hasPointerCapture(event.pointerId)) return;
    const { x, y } = place(event);
    touches.move(event.pointerId, x, y);
  });
  canvas.addEventListener('pointerup', (event) => {
    // Both buttons were pressed and the left one was released first. Browsers report only the last release.
    if (event.pointerType === 'mouse' && event.button !== 0) return touches.cancel(event.pointerId);
    const { x, y } = place(event);
    touches.end(event.pointerId, x, y, event.timeStamp);
  });
  // After a touch, browsers also send mouse events. They would take the focus from a text field that has just opened.
  canvas.addEventListener('mousedown', (event) => {
    if (isTextField(document.activeElement)) event.preventDefault();
  });
  canvas.addEventListener('pointercancel', (event) => touches.cancel(event.pointerId));
  canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  canvas.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault();
      const { x, y } = place(event);
      // `deltaMode` is pixels, lines or pages.
      const unit = [1, 20, canvas.clientHeight][event.deltaMode] / screen.scale;
      touches.wheel(x, y, event.deltaX * unit, event.deltaY * unit);
    },
    { passive: false },
  );
  window.addEventListener('blur', () => touches.cancelAll());
  document.addEventListener('visibilitychange', () => touches.cancelAll());
}
