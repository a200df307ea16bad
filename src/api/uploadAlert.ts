import { showAlert } from '../platform/alerts'

/** Tells the user that a file was refused, and how large one may be. */
export function showUploadAlert(uploadByteLimit: number): void {
  const megabytes = uploadByteLimit / 1024 / 1024
  showAlert({
    title: 'Upload Error',
    message: `The file you are trying to upload is too big.\n\nThe maximum file size is ${megabytes}MB`,
    buttons: [{ text: 'OK' }],
    dismissable: false,
  })
}
