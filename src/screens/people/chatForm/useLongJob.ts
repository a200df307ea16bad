import { useEffect, useRef, useState } from 'react'

export interface JobControls {
  /** Aborted once the user gives the job up or leaves. */
  signal: AbortSignal
  onProgress: (percentComplete: number) => void
}

/** What a dialog does before it closes, one thing at a time. */
export function useLongJob() {
  const [state, setState] = useState<{ percentComplete?: number } | null>(null)
  const running = useRef<AbortController | null>(null)
  useEffect(() => () => running.current?.abort(), [])

  const end = () => {
    running.current?.abort()
    running.current = null
    setState(null)
  }
  /** A job tells whether it has closed the dialog; otherwise that can be used again. */
  const run = async (job: (controls: JobControls) => Promise<boolean>) => {
    if (running.current) return
    const current = new AbortController()
    running.current = current
    const { signal } = current
    setState({})
    const onProgress = (percentComplete: number) => {
      if (!signal.aborted) setState({ percentComplete })
    }
    const hasClosed = await job({ signal, onProgress })
    if (!hasClosed && !signal.aborted) end()
  }
  return { state, run, giveUp: end }
}
