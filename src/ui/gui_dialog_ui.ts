import { Component } from '../engine/component';

/** Marks the node of a pop-up. */
export class GUIDialogUI extends Component {}
