/** The buttons that put something new on a whiteboard. */
export function AddToolbarContainer(_props: { projectBoardId: string }) {
  return null
}
