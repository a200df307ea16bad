Pod::Spec.new do |s|
  s.name = 'SafeFiles'
  s.version = '1.0.0'
  s.summary = 'Files that outlive a loss of power'
  s.license = 'None'
  s.author = 'Tovra'
  s.homepage = 'https://tovra.test'
  s.source = { git: '' }
  s.platforms = { ios: '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
