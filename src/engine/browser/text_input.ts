import type { TextInput, TextInputSession } from '../host';
import { screen } from '../screen';
import type { GameFrame } from './game_frame';

const INPUT_MODES = {
  text: 'text',
  number: 'decimal',
  password: 'text',
  email: 'email',
  phone: 'tel',
} as const;

/** Longest animation of a phone's keyboard. */
const KEYBOARD_MILLISECONDS = 500;

/**
 * Opens a text field of the browser over the game, so that all keyboards and input methods work. During the composition of Chinese
 * characters, the game gets no events.
 */
export function openTextInput(frame: GameFrame, request: TextInput): TextInputSession {
  const field = document.createElement(request.multiline ? 'textarea' : 'input');
  if (field instanceof HTMLInputElement) field.type = request.kind === 'password' ? 'password' : 'text';
  field.className = 'text-input';
  field.inputMode = INPUT_MODES[request.kind];
  field.enterKeyHint = request.multiline ? 'enter' : 'done';
  field.autocomplete = 'off';
  field.autocapitalize = 'off';
  field.spellcheck = false;
  field.setAttribute('autocorrect', 'off');
  field.placeholder = request.placeholder;
  field.value = request.text;
  Object.assign(field.style, {
    color: `#${request.color.toString(16).padStart(6, '0')}`,
    textAlign: request.align,
  });
  let nextFrame = 0;
  // Updated in each frame, because a phone's keyboard changes the size of the page.
  const place = (): void => {
    nextFrame = requestAnimationFrame(place);
    const { min, max } = request.area();
    const corner = screen.toWindow({ x: min.x, y: max.y });
    Object.assign(field.style, {
      left: `${corner.x}px`,
      top: `${corner.y}px`,
      width: `${(max.x - min.x) * screen.scale}px`,
      height: `${(max.y - min.y) * screen.scale}px`,
      fontSize: `${request.fontSize * screen.scale}px`,
    });
  };

  let composing = false;
  let told = request.text;
  let open = true;
  const tell = (): void => {
    if (composing) return;
    const letters = [...field.value];
    if (request.maxLength > 0 && letters.length > request.maxLength) {
      field.value = letters.slice(0, request.maxLength).join('');
    }
    if (field.value === told) return;
    told = field.value;
    request.changed(told);
  };
  const close = (): void => {
    if (!open) return;
    open = false;
    composing = false;
    tell();
    cancelAnimationFrame(nextFrame);
    field.remove();
    request.closed();
    // An iPhone can leave the page shifted when its keyboard closes.
    window.scrollTo(0, 0);
    setTimeout(() => {
      if (!isTextField(document.activeElement)) window.scrollTo(0, 0);
    }, KEYBOARD_MILLISECONDS);
  };

  field.addEventListener('compositionstart', () => {
    composing = true;
  });
  field.addEventListener('compositionend', () => {
    composing = false;
    tell();
  });
  field.addEventListener('input', tell);
  field.addEventListener('keydown', (event) => {
    const { key, keyCode } = event as KeyboardEvent;
    // Key code 229 is for the input method. Other keys also count during a composition, such as "done" on an Android phone.
    if (keyCode === 229) return;
    if (key === 'Escape') close();
    if (key !== 'Enter' || request.multiline) return;
    composing = false;
    tell();
    request.submitted();
    close();
  });
  field.addEventListener('blur', close);

  place();
  frame.element.append(field);
  field.focus({ preventScroll: true });
  field.setSelectionRange(field.value.length, field.value.length);
  return { close };
}

export function isTextField(target: EventTarget | null): boolean {
  return target instanceof HTMLElement && (target.matches('input, textarea') || target.isContentEditable);
}
