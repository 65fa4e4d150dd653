interface StudioState {
  exporting: boolean;
  attaching: boolean;
  textEditorOpen: boolean;
  flyoutOpen: boolean;
  hasSelection: boolean;
}

export type BackAction =
  | 'cancelRender'
  | 'waitForUpload'
  | 'closeTextEditor'
  | 'closeFlyouts'
  | 'clearSelection'
  | 'leaveCard';

/** What "back" does: the card is left only when nothing runs, is open or is chosen. */
export function editorBackAction(state: StudioState): BackAction {
  if (state.exporting) return 'cancelRender';
  if (state.attaching) return 'waitForUpload';
  if (state.textEditorOpen) return 'closeTextEditor';
  if (state.flyoutOpen) return 'closeFlyouts';
  if (state.hasSelection) return 'clearSelection';
  return 'leaveCard';
}
